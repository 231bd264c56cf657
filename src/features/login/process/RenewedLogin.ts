import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Services, SessionManager } from '#/kit/utils';
import { User } from '#/models/User';
import type { LoginAnswer } from '#/network/loginBody';
import type { ServerResponse } from '#/network/ServerResponse';
import { type LoginCredentials, Login, LoginEnded, type LoginView } from './Login';

interface RenewedLoginView extends LoginView {
  /** Ends the session, the present customer's too. */
  readonly logOut: () => void;
}

/** Another session for the customer whose last one has expired. */
export class RenewedLogin extends Login {
  constructor(protected override readonly view: RenewedLoginView) {
    super(view);
  }

  protected override signIn({ username, password, type }: LoginCredentials) {
    return Services.login(username, password, type, User.getInstance().channelKey);
  }

  protected async openSession(
    { data }: ServerResponse<LoginAnswer>,
    cookies: readonly string[],
  ): Promise<void> {
    const user = User.getInstance();
    // An answer that names no customer proves nobody.
    const isOther = !data.cif || data.cif !== user.cif;
    if (!isOther) {
      System.getInstance().isTemporarySession = true;
      // The login's channel is none of the answer's business.
      user.setInfo({ ...data, channelKey: user.channelKey });
    }
    await this.wait(SessionManager.reset(cookies));
    if (!isOther) return;
    // A finger or a password of somebody else: what lies beneath this screen is not his to see.
    this.view.logOut();
    this.view.reportProblem(i18n.exceptions.session_expire_error);
    throw new LoginEnded();
  }

  /** The customer is still known, and his calls still wait. */
  protected endSession(): void {
    System.getInstance().isTemporarySession = false;
  }

  protected async complete(): Promise<void> {}

  protected override describeRefusedSignature(): string {
    return i18n.exceptions.serviceError;
  }
}
