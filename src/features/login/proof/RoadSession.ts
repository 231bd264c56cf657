import { AppConstants, Services } from '#/kit/utils';
import type { LoginAnswer } from '#/network/loginBody';
import { logOut } from '#/network/logout';
import { session } from '#/network/session';
import type { Identity } from './IdentityFields';

/** The session cookie of the visitor who has last begun to prove who he is. */
let latestCookie: string | undefined;

/** After a long pause the bank opens a new session, which doesn't know who the visitor is. */
export const isRoadForgotten = (): boolean => latestCookie !== undefined && latestCookie !== session.cookie;

/**
 * The session of a visitor who is proving who he is. A card number and a national code are enough to open it, so it
 * doesn't count as a login, and it ends when he leaves.
 */
export class RoadSession {
  private cookie?: string;
  private isOver = false;

  /**
   * Opens a session for the visitor. If he comes back and enters his numbers again, a new session replaces and ends the
   * earlier one.
   */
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

  /** False once another session has taken its place. */
  private isOpen(): boolean {
    return session.stage === 'named' && session.cookie === this.cookie;
  }
}
