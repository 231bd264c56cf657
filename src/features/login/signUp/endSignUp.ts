import { i18n } from '#/i18n';
import { showOutcome } from '#/kit/ui';
import { GeneralUtils } from '#/kit/utils';
import { session } from '#/network/session';
import type { Doubt } from '#/security/payment/Order';

const returnToStart = (): void => GeneralUtils.getCurrentScreen()?.navigationPop(true);

/** Shows whether the sign-up or the new password has succeeded, then returns to where the customer started. */
export const endSignUp = (...outcome: Parameters<typeof showOutcome>): void =>
  void showOutcome(...outcome).then(returnToStart);

/**
 * What to do when the answer to setting a password got lost: the password may be set, and the customer may already be
 * logged in.
 */
export const inDoubt = () => ({
  trace: { text: i18n.login.unknownIfPasswordSet },
  onUnknown({ text }: Doubt): void {
    session.disown();
    endSignUp(false, text);
  },
});
