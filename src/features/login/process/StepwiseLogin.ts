import { i18n } from '#/i18n';
import { LoginApi } from '#/network/apis/LoginApi';
import { type LoginCredentials } from './Login';
import { FirstLogin } from './FirstLogin';
import { LOGIN_CONSTRAINTS, offersFaceLogin } from './loginProofs';

/** The login of template V3. */
export class StepwiseLogin extends FirstLogin {
  protected override signIn({ username, password, type }: LoginCredentials) {
    return LoginApi.login({ username, password, type });
  }

  /** Chooses the first second factor in the bank's list that this app supports. */
  protected override chooseFactor(constraints: readonly string[]): string | undefined {
    const known: readonly string[] = Object.values(LOGIN_CONSTRAINTS);
    return constraints.find((factor) => known.includes(factor));
  }

  protected override async goOnWithoutSignature(obstacle: 'noCertificate' | 'failed'): Promise<void> {
    await this.ask(obstacle === 'noCertificate' && offersFaceLogin() ? 'noCertificate' : 'signingFailed');
  }

  protected override usesGenerator(): boolean {
    return true;
  }

  protected override offersBiometrics(): boolean {
    return true;
  }

  protected override describeFailedLoading(): string {
    return i18n.exceptions.general_error;
  }
}
