import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, DepositPicker, PanelContainer, ScreenView } from '#/kit/ui';
import { feeSource } from '#/models/depositKinds';
import { GroupType, type SmsPackage } from '#/network/apis/NotificationApi';
import { CustomSwitch } from '#/ui/fields/CustomSwitch';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { type ChosenPackage, describePackage, feeOf } from './SmsPackage';

interface State {
  readonly deposit?: string;
  readonly autoExtend: boolean;
}

/** Asks from which deposit a new SMS package is paid, and whether it renews itself. */
export class SmartKestroPackageDetailScreen extends BaseScreen<{ readonly item: SmsPackage }, State> {
  override state: State = { autoExtend: false };

  private readonly goOn = (): void => {
    const { item } = this.props;
    const { deposit, autoExtend } = this.state;
    const { smartKestro, mediaCommission } = i18n.notificationCenter;
    if (feeOf(item) && !deposit) {
      this.showMistake(mediaCommission.chooseDepositValidation);
      return;
    }
    const chosen: ChosenPackage = { ...item, deposit, autoExtend };
    this.navigateTo({
      screenName: ScreensName.smartKestro.smartKestroPackageConfirmationScreen,
      title: smartKestro.finalConfirm,
      passProps: { chosen },
    });
  };

  override render(): ReactNode {
    const { item } = this.props;
    const { packageSelectedDetailTitle, depositToPayActivation, packageDetailKey, disabledAutoExtend } =
      i18n.notificationCenter.smartKestro;
    return (
      <ScreenView paddingHorizontal={0} footerButtons={[{ text: i18n.general.continue, onPress: this.goOn }]}>
        <ScrollView>
          <PanelContainer hasShadow>
            <CustomText kind="heading" fontWeight="bold">
              {packageSelectedDetailTitle}
            </CustomText>
            {describePackage(item, ['expirationDate', 'autoExtend']).map(({ field, title, value }) => (
              <RowDetailItemComponent key={field} title={title} text={value} />
            ))}
          </PanelContainer>
          <PanelContainer hasShadow style={styles.fields}>
            {feeOf(item) > 0 && (
              <DepositPicker
                placeholder={depositToPayActivation}
                required
                filter={feeSource()}
                onSelectItem={(deposit) => this.setState({ deposit: deposit?.depositNumber })}
              />
            )}
            {item.type === GroupType.UNLIMITED ? (
              <CustomText>{disabledAutoExtend}</CustomText>
            ) : (
              <CustomSwitch
                title={packageDetailKey.autoExtend}
                onSwichChanged={(autoExtend) => this.setState({ autoExtend })}
              />
            )}
          </PanelContainer>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  fields: { gap: 15 },
});
