import { session } from './session';
import { SessionManager } from './SessionManager';

/** How many milliseconds the app waits for the logout at the bank before it ends or restarts. */
const LONGEST_FAREWELL = 1000;

/**
 * Ends the session in the app at once, and then at the bank; callers needn't wait for the bank. If the customer was
 * renewing an expired session, he is asked to log in again.
 */
export function logOut(): Promise<void> {
  const { isRenewalOnly, told } = session.leave();
  if (!isRenewalOnly) SessionManager.clearData();
  return told;
}

/**
 * For code that ends or restarts the app. It must wait until the logout is sent, or the session would stay open at the
 * bank.
 */
export async function logOutBeforeEnd(): Promise<void> {
  if (session.stage === 'anonymous') return;
  await Promise.race([logOut(), new Promise((resolve) => setTimeout(resolve, LONGEST_FAREWELL))]);
}
