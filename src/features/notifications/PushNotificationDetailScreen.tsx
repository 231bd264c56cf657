import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { BaseScreen, PanelContainer, ScreenView } from '#/kit/ui';
import type { PushRecord } from '#/network/services/notificationServices';
import { PushMessageView } from './PushMessageView';

export class PushNotificationDetailScreen extends BaseScreen<{ readonly message: PushRecord }> {
  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0}>
        <ScrollView>
          <PanelContainer hasShadow>
            <PushMessageView {...this.props.message} />
          </PanelContainer>
        </ScrollView>
      </ScreenView>
    );
  }
}
