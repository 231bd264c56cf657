import type { ApiEntry } from './apiEntry';
import { HttpMethod } from './HttpMethod';
import { type HeaderSource, Networking, type Repetition } from './Networking';
import type { ServerResponse } from './ServerResponse';

export class SessionLessApiManager {
  /** Sends an entry of `ApiMapping` with the default headers and the caller's own. No session cookie is added. */
  static call<Data>(
    entry: ApiEntry,
    body: object,
    headers: HeaderSource,
    repetition?: Repetition,
  ): Promise<ServerResponse<Data>> {
    switch (entry.method) {
      case HttpMethod.GET:
        return Networking.get<Data>(entry.url, body, headers, repetition);
      case HttpMethod.POST:
        return Networking.post<Data>(entry.url, body, headers, repetition);
      default:
        return Promise.reject('Method not available.');
    }
  }
}
