import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Services, SessionManager } from '#/kit/utils';
import { User } from '#/models/User';
import type { LoginAnswer } from '#/network/loginBody';
import { logOut } from '#/network/logout';
import type { ServerResponse } from '#/network/ServerResponse';
import { type LoginCredentials, Login, type LoginView } from '../login/process/Login';
import { offersFaceLogin } from '../login/process/loginProofs';

/** The login on one of the bank's channels that an activation needs. It opens no account, and ends with the activation. */
export class ChannelLogin extends Login {
  constructor(
    view: LoginView,
    private readonly getChannelKey: () => string,
  ) {
    super(view);
  }

  protected override signIn({ username, password, type }: LoginCredentials) {
    return Services.login(username, password, type, this.getChannelKey());
  }

  protected async openSession(
    { data }: ServerResponse<LoginAnswer>,
    cookies: readonly string[],
    { username }: LoginCredentials,
  ): Promise<void> {
    System.getInstance().isTemporarySession = true;
    User.getInstance().setInfo({ username, ...data, channelKey: this.getChannelKey() });
    await this.wait(SessionManager.reset(cookies));
  }

  protected endSession(): void {
    void logOut();
  }

  protected override async goOnWithoutSignature(obstacle: 'noCertificate' | 'failed'): Promise<void> {
    if (obstacle === 'noCertificate' && !offersFaceLogin()) this.end(i18n.digitalSigning.errors.general);
    await super.goOnWithoutSignature(obstacle);
  }

  protected async complete(): Promise<void> {}
}

/** For the login's view: what expires from now on asks for no other login. */
export function keepForActivation(): void {
  System.getInstance().isTemporarySession = true;
}

/** A customer who is at home in the banking app stays there. */
export function endChannelSession(): void {
  if (SessionManager.isLogin() && SessionManager.isTemporary()) void logOut();
}
