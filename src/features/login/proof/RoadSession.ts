import { AppConstants, Services, SessionManager } from '#/kit/utils';
import { User } from '#/models/User';
import type { LoginAnswer } from '#/network/loginBody';
import { logOut } from '#/network/logout';
import type { Identity } from './IdentityFields';

/** Of the session of the road on which somebody was or is. */
let latestKey: string | undefined;

/** After too long a pause there is a new session, which doesn't know who is on the road. */
export const isRoadForgotten = (): boolean =>
  latestKey !== undefined && latestKey !== User.getInstance().authKey;

/**
 * The session of a road on which somebody proves who he is. A card number and a national code are enough to open
 * it, so nobody is logged in by it, and it ends when the road is left.
 */
export class RoadSession {
  private authKey?: string;
  private isOver = false;

  /** He may come back to say who he is once more: then the session before ends too. */
  async open({ nationalCode, panNumber }: Identity): Promise<LoginAnswer> {
    if (this.isOpen()) Services.logout().catch(() => undefined);
    const type = AppConstants.LOGIN_TYPES.PAN_WITH_NATIONAL_CODE;
    const { data, headers } = await Services.login(nationalCode, panNumber, type);
    await SessionManager.reset(headers['set-cookie'] ?? []);
    latestKey = this.authKey = User.getInstance().authKey;
    if (this.isOver) this.close();
    return data;
  }

  close(): void {
    this.isOver = true;
    if (this.isOpen()) void logOut();
  }

  /** False once another one has taken its place. */
  private isOpen(): boolean {
    const { authKey } = User.getInstance();
    return Boolean(authKey) && authKey === this.authKey;
  }
}
