/** The caller's operation that runs again after a new session: its own arguments, then the screen. */
export type RetryMethod = (...args: never[]) => unknown;

/** A call that waits for a new session. */
export interface QueuedServiceCall {
  readonly scope: object;
  readonly method: RetryMethod;
  readonly methodParams: readonly unknown[];
}
