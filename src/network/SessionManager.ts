import { System } from '#/app/System';
import { SessionModel } from '#/models/SessionModel';
import { User } from '#/models/User';
import { clearCookies } from '#/platform/cookies';
import { ECDHUtils } from './ECDHUtils';
import { session } from './session';
import { sessionRecovery } from './SessionRecovery';

/** What the whole app asks about the session, and what must be forgotten when it ends. */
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

  /** Gives up the session or the login that is open, and forgets its customer. */
  clearData(): void {
    if (session.leave().isRenewalOnly) void session.leave();
    SessionModel.destroyAll();
    void ECDHUtils.removeGeneratedKey();
    System.getInstance().dashboardIsLoaded = false;
    sessionRecovery.abandon();
  },

  /** Stands for the session in reports, which must never hold any of it. */
  getMasked: (): string => '*SEMIENCRYPTED:',
} as const;
