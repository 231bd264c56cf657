import { Services } from './Services';
import { SessionManager } from './SessionManager';

/** Milliseconds that the bank gets to hear of the end. */
const LONGEST_FAREWELL = 1000;

/** Ends the session here at once, and at the bank; for that nobody has to wait, and its outcome changes nothing. */
export function logOut(): Promise<void> {
  // Sent before the session is cleared, because it carries the session.
  const told = Services.logout().then(
    () => undefined,
    () => undefined,
  );
  SessionManager.clearData();
  return told;
}

/** For whoever ends or restarts the app: what has not been sent by then is lost, and the session would go on. */
export async function logOutBeforeEnd(): Promise<void> {
  if (!SessionManager.isLogin()) return;
  await Promise.race([logOut(), new Promise((resolve) => setTimeout(resolve, LONGEST_FAREWELL))]);
}
