import { initConfig, needToShowBiometricStep, updateSessionAndSetUser } from '#/utils/customer/loginHelpers';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseComponent } from '#/kit/ui';
import { ExceptionMessageResolver, SessionManager } from '#/kit/utils';
import { TWO_PHASE_LOGIN_TYPE, User } from '#/models/User';
import type { LoginAnswer } from '#/network/loginBody';
import { logOut } from '#/network/logout';
import type { ServerResponse } from '#/network/ServerResponse';
import { CertificateType } from '#/security/CertificateType';
import { LumoraBridge } from '#/security/certificates/LumoraBridge';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { type LoginCredentials, Login, LoginEnded, type Proof } from './Login';
import { offersFaceLogin } from './loginProofs';

/** Steps whose button can repeat what failed after them. */
const WITH_BUTTON: readonly string[] = ['ticket', 'noCertificate', 'biometricOffer'];

const askToRemoveCertificates = (): Promise<boolean> =>
  new Promise((resolve) => {
    const texts = i18n.digitalSigning;
    new BaseComponent({}).showAlert({
      title: i18n.general.alert,
      message: texts.loginWithNewUsernameAlert,
      buttons: [
        { text: texts.denyLoginWithNewUsername, style: 'default', onPress: () => resolve(false) },
        { text: texts.acceptLoginWithNewUsername, style: 'danger', onPress: () => resolve(true) },
      ],
    });
  });

/** From nobody to a customer whose rights are known. */
export class FirstLogin extends Login {
  protected async openSession(
    loginResponse: ServerResponse<LoginAnswer>,
    cookies: readonly string[],
    { username, password, isBiometric = false }: LoginCredentials,
  ): Promise<void> {
    if (!(await this.mayKeepCertificates(loginResponse.data.nationalCode))) {
      // The bank has opened the session already, and ends it only by its own cookies.
      await SessionManager.reset(cookies);
      throw new LoginEnded();
    }
    // Until the login is complete an expired session is no reason to ask for another one over this screen.
    System.getInstance().isTemporarySession = true;
    await this.wait(updateSessionAndSetUser({ username, password, isBiometric, loginResponse }));
  }

  /** False when the phone's certificates are somebody else's, and stay. */
  private async mayKeepCertificates(nationalCode: string | undefined): Promise<boolean> {
    const holder = await this.wait(LumoraBridge.getUser().catch(() => null));
    if (!holder || holder.nationalCode === nationalCode) return true;
    this.change({ isLoading: false });
    if (!(await this.wait(askToRemoveCertificates()))) return false;
    this.change({ isLoading: true });
    const removals = Object.values(CertificateType).map((type) => LumoraBridge.logOut(type));
    const isRemoved = await this.wait(
      Promise.all(removals).then(
        () => true,
        () => false,
      ),
    );
    if (!isRemoved) this.view.reportProblem();
    return isRemoved;
  }

  protected endSession(): void {
    void logOut();
  }

  protected override async goOnWithoutSignature(obstacle: 'noCertificate' | 'failed'): Promise<void> {
    const isStuck = obstacle === 'noCertificate' && !offersFaceLogin();
    if (isStuck) this.end(i18n.digitalSigning.errors.general);
    await super.goOnWithoutSignature(obstacle);
  }

  protected async complete(credentials: LoginCredentials, proof: Proof): Promise<void> {
    const { username, password, type, isBiometric = false } = credentials;
    const { nationalCode } = User.getInstance();
    const isNew = await this.wait(needToShowBiometricStep(nationalCode, type, isBiometric));
    if (isNew && this.offersBiometrics(proof)) {
      // What may be stored is of nobody whom this phone knows.
      await this.wait(BiometricsUtils.resetBiometric().catch(() => undefined));
      const { activatesBiometrics } = await this.ask('biometricOffer');
      if (activatesBiometrics) {
        BiometricsUtils.activateBiometric(username, password).catch(() => this.view.reportProblem());
      }
    }
    await this.loadRights();
  }

  protected offersBiometrics(proof: Proof): boolean {
    return proof !== TWO_PHASE_LOGIN_TYPE.LUMORA;
  }

  protected describeFailedLoading(error: unknown): string | undefined {
    return ExceptionMessageResolver.getMessage(error);
  }

  private async loadRights(): Promise<void> {
    for (;;) {
      try {
        await this.wait(initConfig());
        return;
      } catch (error) {
        if (error instanceof LoginEnded) throw error;
        const text = this.describeFailedLoading(error);
        // Credentials that are typed again open another session, so this one ends.
        if (!WITH_BUTTON.includes(this.step)) this.end(text);
        this.view.reportProblem(text);
        await this.ask();
      }
    }
  }
}
