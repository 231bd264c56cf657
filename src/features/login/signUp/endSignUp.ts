import { i18n } from '#/i18n';
import { showOutcome } from '#/kit/ui';
import { GeneralUtils } from '#/kit/utils';
import { session } from '#/network/session';
import type { Doubt } from '#/security/payment/Order';

const returnToStart = (): void => GeneralUtils.getCurrentScreen()?.navigationPop(true);

/** Tells what has become of the login or the new password; then the road is over. */
export const endSignUp = (...outcome: Parameters<typeof showOutcome>): void =>
  void showOutcome(...outcome).then(returnToStart);

/** The bank may not have said whether the password is set, nor whose the session is now. */
export const inDoubt = () => ({
  trace: { text: i18n.login.unknownIfPasswordSet },
  onUnknown({ text }: Doubt): void {
    session.disown();
    endSignUp(false, text);
  },
});
