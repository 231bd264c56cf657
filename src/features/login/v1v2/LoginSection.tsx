import { Component, createRef, type ReactNode } from 'react';
import { System } from '#/app/System';
import { showError, showMistake } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { FlagSecureModule } from '#/ui/base/windowGuards';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { FirstLogin } from '../process/FirstLogin';
import { type LoginCredentials, type LoginState, START } from '../process/Login';
import { findBankSignUp, openSignUpChoice } from '../signUp/MobileBankOrBankSignUpModal';
import { openMobileBankRoad } from '../signUp/roads';
import type { CredentialsHandle } from '../steps/CredentialFields';
import { LoginButtons } from './LoginButtons';
import { openLoginForm } from './LoginForm';

interface LoginSectionProps {
  readonly enableBiometricLoginButton: boolean;
  /** Shows a loader on the screen itself while the login form is closed. */
  readonly toggleLoadingMethod: (isLoading: boolean) => void;
  readonly onBiometricDisabled: (reason?: string) => void;
  readonly onLoginSuccess: (credentials: LoginCredentials) => void;
}

/** The buttons of the login and what they open. */
export class LoginSection extends Component<LoginSectionProps> {
  private username = '';
  private login = START;
  private readonly credentials = createRef<CredentialsHandle>();
  private form?: ReturnType<typeof openLoginForm>;
  private readonly process = new FirstLogin({
    show: (state) => this.follow(state),
    reportProblem: showError,
    reportMistake: showMistake,
    onBiometricDisabled: (reason) => this.props.onBiometricDisabled(reason),
    forgetPassword: () => this.credentials.current?.clearPassword(),
    onComplete: (credentials) => {
      this.username = '';
      this.form?.close('goesOn');
      this.props.onLoginSuccess(credentials);
    },
  });

  override componentWillUnmount(): void {
    this.form?.dismiss();
    this.process.abandon();
  }

  /** A login by finger opens the login form only when a step needs the customer's answer. */
  private follow(state: LoginState): void {
    // The signature has failed, and the customer may hand the phone back to its owner. The fields for name and password
    // have stayed in place meanwhile.
    if (this.login.step === 'signing' && state.step === 'credentials') {
      this.credentials.current?.clearPassword();
    }
    this.login = state;
    const isOpen = this.form?.isOpen ?? false;
    this.props.toggleLoadingMethod(state.isLoading && !isOpen);
    if (isOpen) this.form?.update({ state, username: this.username });
    else if (state.isWaiting) void this.showLoginForm();
  }

  showLoginForm = async (): Promise<void> => {
    if (this.form?.isOpen) return;
    FlagSecureModule.set();
    const form = openLoginForm({
      login: this.process,
      state: this.login,
      username: this.username,
      credentials: this.credentials,
      onUsernameChange: (username) => (this.username = username),
    });
    this.form = form;
    const answer = await form.answer;
    FlagSecureModule.unSet();
    if (answer !== 'goesOn') this.process.abandon();
    if (answer === 'signUp') openSignUpChoice();
    else if (answer === 'resetPassword') openMobileBankRoad('forget');
  };

  doBiometricLogin = async (): Promise<void> => {
    const entry = await BiometricsUtils.getBiometricData().catch(() => undefined);
    if (!entry) return;
    const type = AppConstants.LOGIN_TYPES.USERNAME_PASSWORD;
    await this.process.logIn({ ...entry, type, isBiometric: true });
  };

  override render(): ReactNode {
    return (
      <LoginButtons
        bankSignUp={findBankSignUp()}
        enableBiometricLoginButton={this.props.enableBiometricLoginButton}
        isOnNight={System.getInstance().themeConfig.loginScreenTemplate === 'V2'}
        onLoginButtonPress={() => void this.showLoginForm()}
        onBiometricButtonPress={() => void this.doBiometricLogin()}
      />
    );
  }
}
