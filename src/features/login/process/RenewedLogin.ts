import { i18n } from '#/i18n';
import { AppConstants } from '#/kit/utils';
import type { LoginAnswer } from '#/network/loginBody';
import type { ServerResponse } from '#/network/ServerResponse';
import { isRefusal } from '#/network/ServiceCallError';
import { session } from '#/network/session';
import { Login, type LoginCredentials, type LoginView } from './Login';

interface RenewedLoginView extends LoginView {
  /** Ends the session of the present customer. */
  readonly logOut: () => void;
}

/** Opens a new session for a customer whose last one has expired. */
export class RenewedLogin extends Login {
  private newName?: string;

  constructor(protected override readonly view: RenewedLoginView) {
    super(view);
  }

  protected override get channelKey(): string | undefined {
    return session.way?.channelKey;
  }

  /** Somebody else has logged in, who must not see the customer's screens beneath this one. */
  protected override refuse(): void {
    this.view.logOut();
    super.refuse();
  }

  /**
   * The customer doesn't type his user name here. If the bank never said whether it was changed, both names are tried.
   * That can't block him: the name that is no longer his has no password to guess.
   */
  protected override async signIn(credentials: LoginCredentials): Promise<ServerResponse<LoginAnswer>> {
    const username = session.way?.otherName;
    this.newName = undefined;
    try {
      return await super.signIn(credentials);
    } catch (error) {
      if (!username || !isRefusal(error, AppConstants.ERRORS.INVALID_CREDENTIAL_ERROR)) throw error;
      const answer = await super.signIn({ ...credentials, username });
      this.newName = username;
      return answer;
    }
  }

  protected async complete(): Promise<void> {
    if (this.newName) session.rename(this.newName);
  }

  protected override describeRefusedSignature(): string {
    return i18n.exceptions.serviceError;
  }
}
