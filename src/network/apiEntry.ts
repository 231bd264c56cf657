import type { ExceptionName } from './Exceptions';
import { HttpMethod } from './HttpMethod';

export interface ApiEntry {
  /** Relative to the server's address. */
  readonly url: string;
  readonly method: HttpMethod;
  /** What the bank may refuse the operation with, for whoever reads this: no code does. */
  readonly exceptions: readonly ExceptionName[];
}

export const get = (url: string, exceptions: readonly ExceptionName[] = []): ApiEntry => ({
  url,
  method: HttpMethod.GET,
  exceptions,
});

export const post = (url: string, exceptions: readonly ExceptionName[] = []): ApiEntry => ({
  url,
  method: HttpMethod.POST,
  exceptions,
});
