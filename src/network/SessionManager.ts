import { System } from '#/app/System';
import { SessionModel } from '#/models/SessionModel';
import { User } from '#/models/User';
import { clearCookies } from '#/platform/cookies';
import { ECDHUtils } from './ECDHUtils';
import { session } from './session';
import { sessionRecovery } from './SessionRecovery';

/** Tells the whole app about the session, and clears the customer's data when the session ends. */
export const SessionManager = {
  /** Whether somebody has logged in, even if his second factor is still missing or his session has expired. */
  isLogin: (): boolean => session.cif !== undefined,

  /** Whether the login still waits for its second factor. */
  isTemporary: (): boolean => session.stage === 'secondFactor',

  getLoginParams: (): User => User.getInstance(),

  reset(cookies: readonly string[]): Promise<void> {
    session.refresh(cookies);
    return SessionManager.resetCookies();
  },

  resetCookies: (): Promise<void> => clearCookies(),

  /** Ends the session or unfinished login, and clears the customer's data. */
  clearData(): void {
    if (session.leave().isRenewalOnly) void session.leave();
    SessionModel.destroyAll();
    void ECDHUtils.removeGeneratedKey();
    System.getInstance().dashboardIsLoaded = false;
    sessionRecovery.abandon();
  },

  /** Replaces the session in error reports, which must never contain any part of it. */
  getMasked: (): string => '*SEMIENCRYPTED:',
} as const;
