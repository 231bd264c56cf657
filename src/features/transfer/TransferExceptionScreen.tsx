import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import type { FooterButton } from '#/ui/screen/ScreenView';
import type { AccountKind } from '#/utils/transfer/transferKinds';

interface Props {
  /** Where new transfers begin; the screen of the amount when absent. */
  readonly callbackScreen?: ScreenName;
  /** To what it was to go on days to come: no statement tells of it yet. */
  readonly scheduledTo?: AccountKind;
}

/** The bank has not answered: the money may have moved, so the customer looks before he pays again. */
export class TransferExceptionScreen extends BaseScreen<Props> {
  override onBackPress(): void {
    const { callbackScreen = ScreensName.transfer.transferAmount } = this.props;
    // On a tab the road began at the very root.
    this.returnTo(callbackScreen);
  }

  private readonly openScheduled = (): void =>
    this.navigateTo({
      screenName: ScreensName.transfer.automateTransferListScreen,
      title: i18n.transfer.automateTransfer.title,
      passProps: { isToOtherBanks: this.props.scheduledTo === 'IBAN' },
    });

  override render(): ReactNode {
    const { title, exceptions, automateTransfer } = i18n.transfer;
    const { scheduledTo } = this.props;
    const goOn: FooterButton = { text: `${title} ${i18n.general.new}`, onPress: () => this.onBackPress() };
    return (
      <ScreenView
        title={title}
        showNavigationButton={false}
        paddingHorizontal={0}
        footerButtons={
          scheduledTo
            ? [
                { text: automateTransfer.title, onPress: this.openScheduled },
                { ...goOn, style: 'secondary' },
              ]
            : [goOn]
        }
      >
        <PanelContainer hasShadow style={styles.panel}>
          <View style={styles.content}>
            <Animation source={AnimationsLottie.warning} loop={false} style={styles.mark} />
            <CustomText style={styles.text}>
              {scheduledTo ? automateTransfer.error.unknownResult : exceptions.general_unknown_transaction}
            </CustomText>
          </View>
        </PanelContainer>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  panel: { marginTop: 10 },
  content: { alignItems: 'center', gap: 20, paddingVertical: 30 },
  mark: { width: 100, height: 100 },
  text: { textAlign: 'center' },
});
