import { i18n } from '#/i18n';
import { SessionManager } from '#/kit/utils';
import { logOut } from '#/network/logout';
import { Login, type LoginView } from '../login/process/Login';
import { offersFaceLogin } from '../login/process/loginProofs';

/**
 * The login on one of the bank's channels that is needed to activate a generator of one-time passwords. It gives no
 * access to accounts, and ends with the activation.
 */
export class ChannelLogin extends Login {
  constructor(
    view: LoginView,
    private readonly getChannelKey: () => string,
  ) {
    super(view);
  }

  protected override get channelKey(): string {
    return this.getChannelKey();
  }

  protected override async goOnWithoutSignature(obstacle: 'noCertificate' | 'failed'): Promise<void> {
    if (obstacle === 'noCertificate' && !offersFaceLogin()) this.end(i18n.digitalSigning.errors.general);
    await super.goOnWithoutSignature(obstacle);
  }

  protected async complete(): Promise<void> {}

  /**
   * Doesn't enter the banking app: this login only proves that the customer may activate a generator of one-time
   * passwords, and the phone may belong to somebody else.
   */
  protected override async enter(): Promise<void> {}
}

/** Ends the session of a `ChannelLogin`. A customer who is logged in to the banking app stays logged in. */
export function endChannelSession(): void {
  if (SessionManager.isTemporary()) void logOut();
}
