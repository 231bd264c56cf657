import type { UpdateInfo } from '#/app/System';
import { Exceptions } from './Exceptions';
import type { ResponseHeaders } from './ServerResponse';

export interface ServerError {
  /** One of `Exceptions`, or a key made on the device: see `DeviceErrors`. */
  readonly key: string;
  readonly message?: string;
  /** Says more precisely than `key` why the bank refused. */
  readonly reason?: string;
  /** `nextValidStepTime` says when the customer may request the next one-time password. */
  readonly params?: { readonly nextValidStepTime?: number; readonly [name: string]: unknown };
}

/** Failures that the device itself finds. */
export const DeviceErrors = {
  TIMEOUT: 'timeout',
  NO_CONNECTION: 'noConnection',
  GENERAL_UNKNOWN: 'general_unknown',
  FORCE_UPDATE: 'force_update_error',
  /** No answer came to a request that saves something at the bank, so it may have been saved or not. */
  UNKNOWN_IF_KEPT: 'unknownIfKept',
} as const;

export interface FailedResponse {
  readonly data: { readonly error: ServerError; readonly update?: UpdateInfo };
  /** Missing if the server hasn't answered. */
  readonly status?: number;
  readonly headers?: ResponseHeaders;
}

/** What every failed server call rejects with. */
export class ServiceCallError extends Error {
  override readonly name = 'ServiceCallError';

  constructor(
    readonly response: FailedResponse,
    options?: ErrorOptions,
  ) {
    super(response.data.error.key, options);
  }
}

/** Whether a call has failed with one of these keys. */
export const isRefusal = (error: unknown, ...keys: readonly string[]): boolean =>
  error instanceof ServiceCallError && keys.includes(error.message);

/** Whether a failed call got an answer from the server at all. */
export const isAnswered = (error: unknown): boolean =>
  error instanceof ServiceCallError && error.response.status !== undefined;

/**
 * Treats "not found" as success of a removal: an earlier try may have removed the record, and only its answer got lost.
 */
export async function acceptGone<Answer>(removal: Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await removal;
  } catch (error) {
    if (!isRefusal(error, Exceptions.EntityNotFoundException)) throw error;
    return undefined;
  }
}
