import type { ExceptionName } from './Exceptions';
import { HttpMethod } from './HttpMethod';

export interface ApiEntry {
  /** The path below the server's address. */
  readonly url: string;
  readonly method: HttpMethod;
  /** The errors that the bank may refuse the operation with. They are for readers: no code uses them. */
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
