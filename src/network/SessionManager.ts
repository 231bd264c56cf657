import { System } from '#/app/System';
import { SessionModel } from '#/models/SessionModel';
import { User } from '#/models/User';
import { clearCookies } from '#/platform/cookies';
import { ECDHUtils } from './ECDHUtils';
import { sessionRecovery } from './SessionRecovery';

/** Who is logged in, and what must be forgotten when the session ends. */
export const SessionManager = {
  isLogin: (): boolean => Boolean(User.getInstance().cif),

  /** The login still waits for its second factor. */
  isTemporary: (): boolean => System.getInstance().isTemporarySession === true,

  getLoginParams: (): User => User.getInstance(),

  /** Takes over the session that an answer's cookies opened. */
  reset(cookies: readonly string[]): Promise<void> {
    User.getInstance().authKey = cookies.join(';');
    return SessionManager.resetCookies();
  },

  /** Whether another session was opened since. One before login may come late, and must not take its place. */
  isReplaced(former: string | undefined): boolean {
    const { authKey } = User.getInstance();
    return Boolean(authKey) && authKey !== former;
  },

  resetCookies: (): Promise<void> => clearCookies(),

  clearData(): void {
    SessionModel.destroyAll();
    void ECDHUtils.removeGeneratedKey();
    const system = System.getInstance();
    system.dashboardIsLoaded = false;
    system.isTemporarySession = false;
    sessionRecovery.abandon();
  },

  /** Stands for the session in reports, which must never hold any of it. */
  getMasked: (): string => '*SEMIENCRYPTED:',
} as const;
