import type { CommandKind } from '../Command';
import { Networking } from '../Networking';
import { CommandForm, Request } from '../operation';
import { session } from '../session';

type Headers = Readonly<Record<string, string>>;

export function sessionCookie(): Headers {
  const { cookie } = session;
  return cookie ? { Cookie: cookie } : {};
}

/** For questions, and for what does no harm twice: sent again by itself whenever no answer has come of it. */
export const get = <Answer = unknown>(path: string, headers?: Headers) =>
  new Request<Answer>((query) => Networking.get(path, query, () => ({ ...sessionCookie(), ...headers })));

/** For questions, like `get`. */
export const post = <Answer = unknown>(path: string) =>
  new Request<Answer>((body) => Networking.post(path, body, sessionCookie));

/** For what adds a record, or sends or uses up a code or PIN: sent again by itself only after a new login. */
export const getOnce = <Answer = unknown>(path: string) =>
  new Request<Answer>((query) => Networking.get(path, query, sessionCookie, 'afterLogin'));

/** For what must not be sent twice, like `getOnce`. */
export const postOnce = <Answer = unknown>(path: string) =>
  new Request<Answer>((body) => Networking.post(path, body, sessionCookie, 'afterLogin'));

const command =
  (kind: CommandKind, method: 'get' | 'post' = 'post') =>
  (path: string) =>
    new CommandForm(kind, (payload, repetition) =>
      Networking[method](path, payload, sessionCookie, repetition),
    );

/** For what moves money: never sent again by itself after a login. */
export const pays = command('pays');

/** For what binds the customer otherwise: sent again only while the page that sent it waits for it. */
export const binds = command('binds');

/** Like `binds`, where the bank takes the order as a query. */
export const bindsByQuery = command('binds', 'get');
