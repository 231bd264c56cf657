import type { ApiEntry } from './apiEntry';
import type { CommandKind } from './Command';
import type { Repetition } from './Networking';
import type { ServerResponse } from './ServerResponse';
import { CommandForm, Request } from './operation';
import { sessionCookie } from './services/request';
import { SessionLessApiManager } from './SessionLessApiManager';

export class ApiManager {
  /** Sends an entry of `ApiMapping` with the cookie of the current session. */
  static call<Data>(
    entry: ApiEntry,
    body: object,
    headers: Readonly<Record<string, string>> = {},
    repetition?: Repetition,
  ): Promise<ServerResponse<Data>> {
    return SessionLessApiManager.call(entry, body, () => ({ ...headers, ...sessionCookie() }), repetition);
  }
}

/** Like `get` in `services/request.ts`. */
export const api = <Answer = unknown>(entry: ApiEntry) =>
  new Request<Answer>((body = {}) => ApiManager.call(entry, body));

/** Like `postOnce` in `services/request.ts`. */
export const apiOnce = <Answer = unknown>(entry: ApiEntry) =>
  new Request<Answer>((body = {}) => ApiManager.call(entry, body, {}, 'afterLogin'));

/** For operations that can't be taken back: the returned object creates their `Command`s. */
export const command = (kind: CommandKind, entry: ApiEntry) =>
  new CommandForm(kind, (body, repetition) => ApiManager.call(entry, body, {}, repetition));
