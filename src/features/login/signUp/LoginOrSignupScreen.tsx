import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { BaseScreen, CustomButton, CustomButtonStyles, PanelContainer, ScreenView } from '#/kit/ui';
import { WizardTopView } from '../../start/WizardTopView';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { CustomerImages } from '#/theme/CustomerImages';
import { themedStyles } from '#/ui/styles/themedStyles';
import { ChooseSignupOrForgetMethodModal } from './ChooseSignupOrForgetMethodModal';

interface LoginOrSignupScreenProps {
  /** True when there is no screen beneath to go back to. */
  readonly noBackNeed?: boolean;
}

/** Customers whom this phone doesn't know log in or sign up here. */
export class LoginOrSignupScreen extends BaseScreen<LoginOrSignupScreenProps> {
  private readonly chooser = new ChooseSignupOrForgetMethodModal({ actionType: 'signup' });

  override onBackPress(): void {
    if (this.props.noBackNeed) this.exitApp();
    else super.onBackPress();
  }

  override render(): ReactNode {
    const { signIn, signUpOrForgetPassUser } = i18n.login2;
    return (
      <ScreenView topBarVisible={false} backgroundColor={Colors.screenBackgroundColor}>
        <WizardTopView backButton={this.props.noBackNeed ? undefined : () => this.navigationPop()} />
        <PanelContainer hasMargin={false} paddingHorizontal={0} paddingVertical={0} style={styles.panel}>
          <Image source={CustomerImages.splash2.login} style={styles.picture} resizeMode="cover" />
          <View style={styles.buttons}>
            <CustomButton
              title={signIn}
              backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
              onPress={() => this.resetToMobileBankLoginScreen()}
            />
            <CustomButton
              title={signUpOrForgetPassUser}
              backgroundStyles={[CustomButtonStyles.secondary, CustomButtonStyles.fullWidth]}
              textStyles={CustomButtonStyles.textSecondary}
              onPress={this.chooser.showChooseMethodOrNavigate}
            />
          </View>
        </PanelContainer>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { flex: 1, marginBottom: 30 },
  picture: { flex: 1, width: '100%' },
  buttons: { gap: 10, padding: 15 },
}));
