import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomButton,
  CustomButtonStyles,
  CustomText,
  Loader,
  PanelContainer,
  SafeAreaViewContainer,
} from '#/kit/ui';
import { AccessibilityLabels, AppConstants, Services, SessionManager } from '#/kit/utils';
import { User } from '#/models/User';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { Title } from '#/ui/basics/Title';
import { Elevation } from '#/ui/styles/elevation';
import { themedStyles } from '#/ui/styles/themedStyles';
import { TopBarButton } from '#/ui/screen/TopBarButton';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { PasswordField } from '../steps/CredentialFields';
import { NoCertificateNotice } from '../steps/NoCertificateNotice';
import { type LoginState, START } from '../process/Login';
import { RenewedLogin } from '../process/RenewedLogin';
import { findIdentityProblem, type Identity, IdentityFields, NO_IDENTITY } from '../proof/IdentityFields';
import { BiometricSignIn, ExpiryNotice } from './ReLoginFields';
import { TicketStep } from '../steps/TicketStep';

interface State {
  readonly login: LoginState;
  readonly password: string;
  readonly identity: Identity;
  readonly fingerPrintEnable: boolean;
}

const NOTHING_TYPED = { password: '', identity: NO_IDENTITY } as const;
const { LOGIN_TYPES, OBSERVER_TOPICS } = AppConstants;

/** Renews an expired session; what the customer was doing goes on where it stopped. */
export class LoginModal extends BaseScreen<object, State> {
  override state: State = { ...NOTHING_TYPED, login: START, fingerPrintEnable: false };
  private readonly username = User.getInstance().username ?? '';
  /** What is typed here is of the kind that was typed last. */
  private readonly loginType = User.getInstance().loginType ?? LOGIN_TYPES.USERNAME_PASSWORD;
  private readonly login = new RenewedLogin({
    show: (login) => this.setState({ login }),
    reportProblem: (text) => this.showError(i18n.general.error, text),
    logOut: () => this.onCancelButtonClick(),
    onComplete: () => this.close(),
  });

  /** Cancelled or closed. */
  private isOver = false;

  override componentDidMount(): void {
    if (this.loginType === LOGIN_TYPES.PAN_WITH_NATIONAL_CODE) return;
    const { DEACTIVATE_BIOMETRIC, BIOMETRIC_CHANGE_STATE } = OBSERVER_TOPICS;
    this.subscribe([DEACTIVATE_BIOMETRIC, BIOMETRIC_CHANGE_STATE], () =>
      this.setState({ fingerPrintEnable: false }),
    );
    BiometricsUtils.isEligibleLoginWithBiometric().then(
      (fingerPrintEnable) => {
        if (!fingerPrintEnable || this.isOver) return;
        this.setState({ fingerPrintEnable });
        void this.doBiometricLogin();
      },
      // Nothing is stored.
      () => undefined,
    );
  }

  override componentWillUnmount(): void {
    this.isOver = true;
    this.login.abandon();
  }

  /** Only the customer's own choice leaves this screen. */
  override onBackPress(): void {}

  override onBack(): void {
    sessionRecovery.finish();
  }

  private readonly doBiometricLogin = async (): Promise<void> => {
    const entry = await BiometricsUtils.getBiometricData().catch(() => undefined);
    if (!entry || this.isOver) return;
    // What is stored is a password, whatever the customer has typed last.
    void this.login.logIn({ ...entry, type: LOGIN_TYPES.USERNAME_PASSWORD, isBiometric: true });
  };

  private readonly signIn = (): void => {
    const { username, loginType: type } = this;
    if (type === LOGIN_TYPES.PAN_WITH_NATIONAL_CODE) this.loginWithPanAndNationalId();
    else void this.login.logIn({ username, password: this.state.password, type });
  };

  private loginWithPanAndNationalId(): void {
    const { identity } = this.state;
    const { nationalCode: username, panNumber: password } = identity;
    const problem = findIdentityProblem(identity);
    if (problem) this.showError(i18n.general.error, problem);
    else void this.login.logIn({ username, password, type: LOGIN_TYPES.PAN_WITH_NATIONAL_CODE });
  }

  private close(): void {
    this.isOver = true;
    this.setState(NOTHING_TYPED);
    this.navigationPop(false, true);
  }

  private readonly onCancelButtonClick = (): void => {
    this.isOver = true;
    this.login.abandon();
    if (SessionManager.isLogin()) Services.logout().catch(() => undefined);
    this.logoutAndResetToLoginScreen(false);
  };

  private renderFields(): ReactNode {
    const { password, identity } = this.state;
    if (this.loginType === LOGIN_TYPES.PAN_WITH_NATIONAL_CODE) {
      return (
        <>
          <CustomText>{i18n.general.fillUpTheForm}</CustomText>
          <IdentityFields identity={identity} onChange={(typed) => this.setState({ identity: typed })} />
        </>
      );
    }
    const isOneTime = this.loginType === LOGIN_TYPES.OTP;
    return (
      <>
        <ExpiryNotice />
        <PasswordField
          password={password}
          placeholder={isOneTime ? i18n.login.otp : i18n.login.password}
          isOneTime={isOneTime}
          required
          onChange={(text) => this.setState({ password: text })}
          onSubmit={this.signIn}
        />
      </>
    );
  }

  private renderCredentials(loader: ReactNode): ReactNode {
    return (
      <>
        {this.renderFields()}
        {loader || (
          <View>
            <CustomButton
              title={i18n.login.signIn}
              accessibilityLabel={AccessibilityLabels.CONFIRM_BUTTON}
              backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
              onPress={this.signIn}
            />
            {this.loginType !== LOGIN_TYPES.PAN_WITH_NATIONAL_CODE && (
              <CustomButton
                title={i18n.login.logout}
                backgroundStyles={[CustomButtonStyles.link, CustomButtonStyles.fullWidth]}
                textStyles={CustomButtonStyles.textSecondary}
                onPress={this.onCancelButtonClick}
              />
            )}
          </View>
        )}
        {this.state.fingerPrintEnable && <BiometricSignIn onPress={() => void this.doBiometricLogin()} />}
      </>
    );
  }

  private renderStep(): ReactNode {
    const { login } = this.state;
    if (login.step === 'noCertificate') {
      return (
        <NoCertificateNotice onFaceLogin={this.login.openFaceLogin} onCancel={this.onCancelButtonClick} />
      );
    }
    const loader = login.isLoading && (
      <View style={styles.loader}>
        <Loader loading />
      </View>
    );
    if (login.step !== 'ticket') return this.renderCredentials(loader);
    return (
      <TicketStep
        login={this.login}
        state={login}
        submitTitle={i18n.login.signIn}
        loader={loader}
        channel={User.getInstance().channelKey}
        suggestOtpActivation={false}
      />
    );
  }

  override render(): ReactNode {
    const background = { backgroundColor: Colors.screenBackgroundColor };
    return (
      <SafeAreaViewContainer topStyle={background} containerStyle={background} bottomStyle={background}>
        <KeyboardAvoidingView
          style={styles.fill}
          behavior={Platform.OS === 'ios' ? 'padding' : undefined}
          keyboardVerticalOffset={70}
        >
          <ScrollView contentContainerStyle={styles.middle} keyboardShouldPersistTaps="handled">
            <PanelContainer hasMargin={false} style={[styles.card, Elevation.alert]}>
              <View style={styles.close}>
                <TopBarButton
                  icon={Icons.close}
                  accessibilityLabel={i18n.general.close}
                  onPress={this.onCancelButtonClick}
                />
              </View>
              <Title kind="heading" style={styles.title}>
                {i18n.login.loginToAccount}
              </Title>
              {this.renderStep()}
            </PanelContainer>
          </ScrollView>
        </KeyboardAvoidingView>
      </SafeAreaViewContainer>
    );
  }
}

const styles = themedStyles(() => ({
  fill: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 30 },
  card: { width: Constants.screenWidth * 0.9, gap: 15 },
  close: { position: 'absolute', top: 0, end: 5, height: 52, justifyContent: 'center', zIndex: 1 },
  title: { textAlign: 'center' },
  loader: { alignItems: 'center' },
}));
