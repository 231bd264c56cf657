import { Services } from './Services';
import { SessionManager } from './SessionManager';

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
