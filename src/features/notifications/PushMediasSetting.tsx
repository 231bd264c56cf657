import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, type Page, PagedList, ScreenView } from '#/kit/ui';
import { AppConstants, Services } from '#/kit/utils';
import type { MediaGroup } from '#/network/services/notificationServices';
import { MediaGroupItem } from './MediaGroupItem';
import type { RegisterMediaGroupProps } from './RegisterMediaGroup';

/** Where the customer chooses how he is notified of his transactions. */
export class PushMediasSetting extends BaseScreen<object, { readonly currentId?: string }> {
  override state: { readonly currentId?: string } = {};
  private readonly list = createRef<PagedList<MediaGroup>>();

  override componentDidMount(): void {
    this.subscribe([AppConstants.OBSERVER_TOPICS.UPDATE_USER_MOBILE_NUMBER], this.refresh);
  }

  private readonly refresh = (): void => void this.list.current?.refresh();

  private readonly load = async (): Promise<Page<MediaGroup>> => {
    const { data } = await Services.getMediaGroupsInformation({});
    this.setState({ currentId: data.currentId });
    return { items: data.mediasInformation };
  };

  private open(group: MediaGroup, isCurrent: boolean): void {
    this.navigateTo({
      screenName: ScreensName.pushNotificationReport.registerMediaGroup,
      title: group.title,
      isModal: true,
      passProps: { group, isCurrent, onRegistered: this.refresh } satisfies RegisterMediaGroupProps,
    });
  }

  override render(): ReactNode {
    const { mediaSelectionSetting, mediaGroupSelectionText } = i18n.notificationCenter;
    return (
      <ScreenView title={mediaSelectionSetting}>
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={({ mediaGroupId }) => mediaGroupId}
          header={<CustomText style={styles.heading}>{mediaGroupSelectionText}</CustomText>}
          renderItem={(group) => {
            const isCurrent = group.mediaGroupId === this.state.currentId;
            return (
              <MediaGroupItem
                group={group}
                isCurrent={isCurrent}
                onPress={() => this.open(group, isCurrent)}
              />
            );
          }}
          emptyMessage={i18n.kartabl.emptyMessage}
        />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ heading: { marginBottom: 15 } });
