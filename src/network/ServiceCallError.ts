import type { UpdateInfo } from '#/app/System';
import { Exceptions } from './Exceptions';
import type { ResponseHeaders } from './ServerResponse';

export interface ServerError {
  /** One of `Exceptions`, or a key made on the device: see `DeviceErrors`. */
  readonly key: string;
  readonly message?: string;
  /** A finer reason than the key. */
  readonly reason?: string;
  /** `nextValidStepTime` says when the step may be tried again. */
  readonly params?: { readonly nextValidStepTime?: number; readonly [name: string]: unknown };
}

/** Failures that the device itself finds. */
export const DeviceErrors = {
  TIMEOUT: 'timeout',
  NO_CONNECTION: 'noConnection',
  GENERAL_UNKNOWN: 'general_unknown',
  FORCE_UPDATE: 'force_update_error',
  /** What was to be kept at the bank may have been kept. */
  UNKNOWN_IF_KEPT: 'unknownIfKept',
} as const;

export interface FailedResponse {
  readonly data: { readonly error: ServerError; readonly update?: UpdateInfo };
  /** Only when the server answered. */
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

/** Whether the server has answered, whatever it has said. */
export const isAnswered = (error: unknown): boolean =>
  error instanceof ServiceCallError && error.response.status !== undefined;

/** The answer to an earlier removal may have got lost: what the bank no longer knows is gone. */
export async function acceptGone<Answer>(removal: Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await removal;
  } catch (error) {
    if (!isRefusal(error, Exceptions.EntityNotFoundException)) throw error;
    return undefined;
  }
}
