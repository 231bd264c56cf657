import type { CommandKind } from '../Command';
import { Networking } from '../Networking';
import { CommandForm, Request } from '../operation';
import { session } from '../session';

type Headers = Readonly<Record<string, string>>;

export function sessionCookie(): Headers {
  const { cookie } = session;
  return cookie ? { Cookie: cookie } : {};
}

/**
 * For reads, and for changes that do no harm when made twice. The app sends them again by itself after the session has
 * expired. It also does so when the bank refuses a request as sent twice, since the phone may have repeated it.
 */
export const get = <Answer = unknown>(path: string, headers?: Headers) =>
  new Request<Answer>((query) => Networking.get(path, query, () => ({ ...sessionCookie(), ...headers })));

/** Like `get`, for operations that the bank takes as POST. */
export const post = <Answer = unknown>(path: string) =>
  new Request<Answer>((body) => Networking.post(path, body, sessionCookie));

/**
 * For requests that add a record, or that send or use up a code or a PIN. They are repeated automatically only after an
 * expired session.
 */
export const getOnce = <Answer = unknown>(path: string) =>
  new Request<Answer>((query) => Networking.get(path, query, sessionCookie, 'afterLogin'));

/** Like `getOnce`, for operations that the bank takes as POST. */
export const postOnce = <Answer = unknown>(path: string) =>
  new Request<Answer>((body) => Networking.post(path, body, sessionCookie, 'afterLogin'));

const command =
  (kind: CommandKind, method: 'get' | 'post' = 'post') =>
  (path: string) =>
    new CommandForm(kind, (payload, repetition) =>
      Networking[method](path, payload, sessionCookie, repetition),
    );

/** For orders that move money. After a new login they are never repeated automatically. */
export const pays = command('pays');

/**
 * For other orders that commit the customer. After a new login they are repeated only if the screen that sent them
 * still waits.
 */
export const binds = command('binds');

/** Like `binds`, for orders that the bank takes as a GET request. */
export const bindsByQuery = command('binds', 'get');
