import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import type { Whereabouts } from '#/security/payment/Order';
import type { FooterButton } from '#/ui/screen/ScreenView';

interface Props {
  /** Where new transfers begin; the screen of the amount when absent. */
  readonly callbackScreen?: ScreenName;
  /** In place of the words for a transfer that a statement will show. */
  readonly text?: string;
  /** Where the customer looks before he pays again. */
  readonly place?: Whereabouts;
}

/** The bank has not answered: the money may have moved, so the customer looks before he pays again. */
export class TransferExceptionScreen extends BaseScreen<Props> {
  override onBackPress(): void {
    const { callbackScreen = ScreensName.transfer.transferAmount } = this.props;
    // Back to where the transfer began: its first page, the favourites, or else a tab.
    this.returnTo(callbackScreen, ScreensName.transfer.favorite);
  }

  override render(): ReactNode {
    const { title, exceptions } = i18n.transfer;
    const { text = exceptions.general_unknown_transaction, place } = this.props;
    const first: FooterButton = place
      ? { text: place.title, onPress: () => this.navigateTo(place) }
      : { text: i18n.general.close, onPress: () => this.navigationPop(true) };
    return (
      <ScreenView
        title={title}
        showNavigationButton={false}
        paddingHorizontal={0}
        footerButtons={[
          first,
          { text: `${title} ${i18n.general.new}`, style: 'secondary', onPress: () => this.onBackPress() },
        ]}
      >
        <PanelContainer hasShadow style={styles.panel}>
          <View style={styles.content}>
            <Animation source={AnimationsLottie.warning} loop={false} style={styles.mark} />
            <CustomText style={styles.text}>{text}</CustomText>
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
