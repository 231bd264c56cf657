import { i18n } from '#/i18n';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { NavigationLock } from '../base/navigationLock';
import { showWarning } from './notices';

/**
 * For a sheet whose change was not kept. A login closes every sheet: whoever had to log in again reads afterwards
 * that he has to do it once more.
 */
export async function tellOfExpiry(): Promise<void> {
  if (!sessionRecovery.isAskingForLogin()) return;
  await sessionRecovery.whenOver();
  await NavigationLock.whenFree();
  if (SessionManager.isLogin()) showWarning(i18n.paymentScreen.notCarriedOut);
}
