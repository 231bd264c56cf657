import { i18n } from '#/i18n';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { NavigationLock } from '../base/navigationLock';
import { showWarning } from './notices';

/**
 * For a sheet whose change has failed because the customer had to log in again. The login closes all sheets, so he is
 * told afterwards that the change wasn't made.
 */
export async function tellOfExpiry(): Promise<void> {
  if (!sessionRecovery.isAskingForLogin()) return;
  await sessionRecovery.whenOver();
  await NavigationLock.whenFree();
  if (SessionManager.isLogin()) showWarning(i18n.paymentScreen.notCarriedOut);
}
