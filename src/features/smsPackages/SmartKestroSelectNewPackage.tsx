import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomConfirm, ErrorMessage, openSheet, RecordList, ScreenView } from '#/kit/ui';
import { GroupType, type SmsPackage } from '#/network/apis/NotificationApi';
import type { NewPackagesProps } from './NewPackagesProps';
import { SmartKestroPackageItem } from './SmartKestroPackageItem';

export class SmartKestroSelectNewPackage extends BaseScreen<NewPackagesProps> {
  private readonly open = (item: SmsPackage): void =>
    this.navigateTo({
      screenName: ScreensName.smartKestro.smartKestroPackageDetailScreen,
      title: i18n.notificationCenter.smartKestro.activatePackage,
      passProps: { item },
    });

  /**
   * If the present SMS package has a limited number of messages, the remaining ones are lost with a new package, so the
   * customer must confirm.
   */
  private readonly choose = (item: SmsPackage): void => {
    const { selectNewPackage, confirmToNewPackage } = i18n.notificationCenter.smartKestro;
    if (this.props.current?.type !== GroupType.COUNT_LIMITED) this.open(item);
    else {
      openSheet(CustomConfirm, {
        confirmTitle: selectNewPackage,
        confirmDescription: [confirmToNewPackage],
        onConfirm: () => this.open(item),
      });
    }
  };

  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0}>
        <RecordList
          items={this.props.packages}
          keyOf={({ packetId }) => packetId}
          renderItem={(item) => <SmartKestroPackageItem item={item} onPress={() => this.choose(item)} />}
          vacancy={
            <View style={styles.vacancy}>
              <ErrorMessage message={i18n.notificationCenter.smartKestro.noNewPackagesIsAvailable} />
            </View>
          }
        />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ vacancy: { flex: 1, justifyContent: 'center' } });
