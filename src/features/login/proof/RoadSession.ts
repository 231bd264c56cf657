import { AppConstants, Services } from '#/kit/utils';
import type { LoginAnswer } from '#/network/loginBody';
import { logOut } from '#/network/logout';
import { session } from '#/network/session';
import type { Identity } from './IdentityFields';

/** Of the session of the road on which somebody was or is. */
let latestCookie: string | undefined;

/** After too long a pause there is a new session, which doesn't know who is on the road. */
export const isRoadForgotten = (): boolean => latestCookie !== undefined && latestCookie !== session.cookie;

/**
 * The session of a road on which somebody proves who he is. A card number and a national code are enough to open
 * it, so nobody is logged in by it, and it ends when the road is left.
 */
export class RoadSession {
  private cookie?: string;
  private isOver = false;

  /** He may come back to say who he is once more: then the session before ends too. */
  async open({ nationalCode, panNumber }: Identity): Promise<LoginAnswer> {
    const type = AppConstants.LOGIN_TYPES.PAN_WITH_NATIONAL_CODE;
    const { data, headers } = await Services.login(nationalCode, panNumber, type);
    if (!session.name(headers['set-cookie'] ?? [])) throw new Error('A customer is logged in.');
    latestCookie = this.cookie = session.cookie;
    if (this.isOver) this.close();
    return data;
  }

  close(): void {
    this.isOver = true;
    if (this.isOpen()) void logOut();
  }

  /** False once another one has taken its place. */
  private isOpen(): boolean {
    return session.stage === 'named' && session.cookie === this.cookie;
  }
}
