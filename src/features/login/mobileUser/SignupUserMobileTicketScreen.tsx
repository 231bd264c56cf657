import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { i18n } from '#/i18n';
import {
  Animation,
  BaseScreen,
  bindNotice,
  CustomText,
  openSheet,
  OtpSmsInput,
  ScreenView,
  Sheet,
  type SheetProps,
} from '#/kit/ui';
import { GeneralUtils, MenuUtils, Services, StringUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';
import { isSentAlready } from './isSentAlready';
import { logInMobileUser, storeMobileUser } from './mobileUser';
import { MobileUserForm } from './MobileUserForm';

interface SignupUserMobileTicketProps {
  readonly mobileNumber: string;
  readonly pressedMenuItem: ServerMenuItem;
}

/** Closes itself at the end of its animation. */
const Success = ({ sheet }: SheetProps): ReactNode => (
  <Sheet sheet={sheet} label={i18n.signupUserMobile.success} draggable={false}>
    <View style={styles.success}>
      <Animation
        source={AnimationsLottie.success}
        loop={false}
        style={styles.animation}
        onAnimationFinish={sheet.dismiss}
      />
      <CustomText fontWeight="bold" style={styles.message}>
        {i18n.signupUserMobile.success}
      </CustomText>
    </View>
  </Sheet>
);

/** Checks the code that was sent to the visitor's mobile number, then opens the service that he wanted. */
export class SignupUserMobileTicketScreen extends BaseScreen<
  SignupUserMobileTicketProps,
  { readonly ticket: string }
> {
  override state = { ticket: '' };
  private readonly input = createRef<OtpSmsInput>();
  /**
   * The password that the bank gave in exchange for the code. It is kept for a second try, since the login may fail and
   * the bank accepts each code only once.
   */
  private password?: string;

  override componentDidMount(): void {
    this.input.current?.startCounting();
  }

  private readonly onConfirm = async (): Promise<void> => {
    const { mobileNumber } = this.props;
    const { ticket } = this.state;
    if (!ticket) {
      this.showMistake(i18n.signupUserMobile.error.invalidCode);
      return;
    }
    await this.veil(async () => {
      this.password ??= (await Services.signUpMobileUser({ mobileNumber, ticket })).data.password;
      const user = { mobileNumber, password: this.password };
      await logInMobileUser(user);
      // If the password can't be stored, the next visit asks for a code again.
      await storeMobileUser(user).catch(() => undefined);
      void this.showSuccessModal();
    }, 'exceptions.login');
  };

  private readonly resendCode = async (): Promise<void> => {
    const { mobileNumber } = this.props;
    const { ticket: old } = this.state;
    try {
      await Services.generateTicketForSignupMobileUser({ mobileNumber });
      // The customer may have gone back to correct his number.
      if (this.hasLeft) return;
      this.password = undefined;
      this.showSuccess(i18n.modernFirstOtp.ticketSent);
      bindNotice();
      this.input.current?.restartListener(old);
    } catch (error) {
      if (this.hasLeft) return;
      if (isSentAlready(error)) this.showInfo(i18n.signupUserMobile.error.alreadySend);
      else this.showError(i18n.exceptions.process_action_error);
    }
    this.input.current?.startCounting();
  };

  private async showSuccessModal(): Promise<void> {
    await openSheet(Success).answer;
    this.navigateToNextScreen();
  }

  private readonly navigateToNextScreen = (): void =>
    this.navigationPop(true, false, () => {
      // The service is opened from the login screen, so wait until that has become the current screen.
      setTimeout(() => {
        const screen = GeneralUtils.getCurrentScreen();
        if (screen) MenuUtils.onMenuItemPress(screen, this.props.pressedMenuItem);
      });
    });

  override render(): ReactNode {
    const { title, codeHint, sendAgain } = i18n.signupUserMobile;
    return (
      <ScreenView
        title={title}
        footerButtons={[{ text: i18n.general.confirm, onPress: () => void this.onConfirm() }]}
      >
        <MobileUserForm hint={StringUtils.replacePlaceholders(codeHint, this.props.mobileNumber)} isPlaying>
          <OtpSmsInput
            ref={this.input}
            value={this.state.ticket}
            onChangeText={(ticket) => this.setState({ ticket })}
            placeholder={i18n.general.sentCode}
            icon={Icons.lock}
            keyboardType="numeric"
            secureTextEntry
            hasStickButton
            buttonTitle={sendAgain}
            onStickButtonPress={() => void this.resendCode()}
          />
        </MobileUserForm>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  success: { alignItems: 'center', gap: 15, paddingVertical: 30 },
  message: { textAlign: 'center' },
  animation: { width: 100, height: 100 },
}));
