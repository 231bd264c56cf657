import type { ApiEntry } from './apiEntry';
import type { ServerResponse } from './ServerResponse';
import { Request, type Retry } from './operation';
import { sessionCookie } from './services/request';
import { SessionLessApiManager } from './SessionLessApiManager';

export class ApiManager {
  /** Sends a mapped request in the session of the customer. */
  static call<Data>(
    entry: ApiEntry,
    body: object,
    headers: Readonly<Record<string, string>>,
    ...retry: Retry
  ): Promise<ServerResponse<Data>> {
    return SessionLessApiManager.call(entry, body, { ...headers, ...sessionCookie() }, ...retry);
  }
}

export const api = <Answer = unknown>(entry: ApiEntry) =>
  new Request<Answer>((body = {}, retry) => ApiManager.call(entry, body, {}, ...retry));
