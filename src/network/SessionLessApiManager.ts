import type { ApiEntry } from './apiEntry';
import { HttpMethod } from './HttpMethod';
import { Networking } from './Networking';
import type { ServerResponse } from './ServerResponse';
import type { Retry } from './operation';

export class SessionLessApiManager {
  /** Sends a mapped request with no other headers than the caller's and those of every request. */
  static call<Data>(
    entry: ApiEntry,
    body: object,
    headers: Readonly<Record<string, string>>,
    ...retry: Retry
  ): Promise<ServerResponse<Data>> {
    switch (entry.method) {
      case HttpMethod.GET:
        return Networking.get<Data>(entry.url, body, headers, ...retry);
      case HttpMethod.POST:
        return Networking.post<Data>(entry.url, body, headers, ...retry);
      default:
        return Promise.reject('Method not available.');
    }
  }
}
