import { session } from './session';
import { SessionManager } from './SessionManager';

/** Milliseconds that the bank gets to hear of a logout. */
const LONGEST_FAREWELL = 1000;

/**
 * Ends the session here at once, and at the bank; for that nobody has to wait. A customer who has begun to log in
 * again after an expiry is asked anew.
 */
export function logOut(): Promise<void> {
  const { isRenewalOnly, told } = session.leave();
  if (!isRenewalOnly) SessionManager.clearData();
  return told;
}

/** For whoever ends or restarts the app: what has not been sent by then is lost, and the session would go on. */
export async function logOutBeforeEnd(): Promise<void> {
  if (session.stage === 'anonymous') return;
  await Promise.race([logOut(), new Promise((resolve) => setTimeout(resolve, LONGEST_FAREWELL))]);
}
