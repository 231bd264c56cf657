import { session } from './session';
import { SessionManager } from './SessionManager';

/** Milliseconds that the bank gets to hear of the end. */
const LONGEST_FAREWELL = 1000;

/**
 * Ends the session here at once, and at the bank; for that nobody has to wait. Half a renewal leaves the customer to
 * be asked again.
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
