import type { ServerConfiguration } from '#/app/ServerConfiguration';
import type { UpdateInfo } from '#/app/System';
import { ECDHUtils, type EncryptionMode } from '../ECDHUtils';
import type { Fields } from '../fields';
import { type LoginRequest, type LoginAnswer, loginBody } from '../loginBody';
import { type HeaderSource, Networking } from '../Networking';
import { pick } from '../operation';
import type { ServerResponse } from '../ServerResponse';
import { SessionManager } from '../SessionManager';
import { session } from '../session';
import { get, postOnce } from './request';

export interface SessionAnswer {
  readonly update?: UpdateInfo;
}

export const signIn = (credentials: LoginRequest, headers: HeaderSource = {}) =>
  Networking.post<LoginAnswer>('login/signin', loginBody(credentials), headers, 'never');

/** The session before and after login. */
export const sessionServices = {
  /**
   * Opens the anonymous session that is needed before login. If a customer is logged in, gives true and sends nothing.
   */
  async cardLogin(): Promise<ServerResponse<SessionAnswer> | true> {
    return SessionManager.isLogin() || Networking.get<SessionAnswer>('login/session', undefined, {});
  },

  getConfigList: (appType: string) =>
    get(`config/${appType}`, { 'Cache-Control': 'no-cache' }).send<ServerConfiguration>(undefined),

  checkUpdate: (version: string | null = null) =>
    get('customers/checkUpdate').send<SessionAnswer>({ version, versionBasedList: true }),

  login: (username: string, password: string, type?: string, channelKey?: string) =>
    signIn({ username, password, type, channelKey }),

  twoFactorLogin: postOnce('login/signin/twoFactor').from(
    (proofs: Fields<'ticket?' | 'digitalSignature?'>) => ({
      constraints: pick(proofs, 'ticket', 'digitalSignature'),
    }),
  ),

  /** The default cookie is read when this is called, because the app clears its session before the request is sent. */
  logout: (cookie = session.cookie) => Networking.end(cookie),

  /** The encrypted message that activates a one-time-password generator; undefined if it can't be encrypted. */
  getCipherMessage(
    token: string | undefined,
    verificationCode: string,
    mode: EncryptionMode,
  ): Promise<string | undefined> {
    const message = token
      ? { token, verificationCode, activationType: 'AUTHSERVER_TICKET' }
      : { verificationCode, activationType: 'LUMORA_TOKEN' };
    return ECDHUtils.encryptByECDH(JSON.stringify(message), mode);
  },
};
