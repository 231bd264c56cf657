import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getGeneratorName } from '#/utils/otp/getGeneratorName';

/**
 * Tells the customer that the login to the generator of one-time passwords has failed, and that he may have to activate
 * it again.
 */
export class OtpMigrationScreen extends BaseScreen {
  override render(): ReactNode {
    const { couldNotLoginActivateAgain } = i18n.otp.migrationScreen;
    return (
      <ScreenView
        title={getGeneratorName()}
        footerButtons={[
          {
            text: i18n.otp.authenticationScreen.login.activateAgain,
            onPress: () => this.navigateToOtpLoginScreen(),
          },
        ]}
      >
        <PanelContainer hasMargin={false} paddingVertical={30} style={styles.panel}>
          <Animation source={AnimationsLottie.warning} loop={false} style={styles.mark} />
          <CustomText style={styles.text}>
            {StringUtils.replacePlaceholders(couldNotLoginActivateAgain, getGeneratorName())}
          </CustomText>
        </PanelContainer>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { alignItems: 'center', gap: 20 },
  mark: { width: 100, height: 100 },
  text: { textAlign: 'center' },
}));
