import { i18n } from '#/i18n';
import { session } from '#/network/session';
import { Login, type LoginView } from './Login';

interface RenewedLoginView extends LoginView {
  /** Ends the session of the present customer. */
  readonly logOut: () => void;
}

/** Another session for the customer whose last one has expired. */
export class RenewedLogin extends Login {
  constructor(protected override readonly view: RenewedLoginView) {
    super(view);
  }

  protected override get channelKey(): string | undefined {
    return session.way?.channelKey;
  }

  /** What lies beneath this screen is not for whoever has come instead. */
  protected override refuse(): void {
    this.view.logOut();
    super.refuse();
  }

  protected async complete(): Promise<void> {}

  protected override describeRefusedSignature(): string {
    return i18n.exceptions.serviceError;
  }
}
