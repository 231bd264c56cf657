import { i18n } from '#/i18n';
import { SessionManager } from '#/kit/utils';
import { logOut } from '#/network/logout';
import { Login, type LoginView } from '../login/process/Login';
import { offersFaceLogin } from '../login/process/loginProofs';

/** The login on one of the bank's channels that an activation needs. It opens no account, and ends with the activation. */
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

  /** He proves only that the generator may be his: the phone may be somebody else's. */
  protected override async enter(): Promise<void> {}
}

/** A customer who is at home in the banking app stays there. */
export function endChannelSession(): void {
  if (SessionManager.isTemporary()) void logOut();
}
