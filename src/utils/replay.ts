import type { RetryMethod } from '#/app/QueuedServiceCall';
import type { Retry } from '#/network/operation';

/** Ends a server operation's arguments for callers that are no screen: what runs again after a new session. */
export const replay = (method: RetryMethod, ...params: unknown[]): Retry => [method, method, ...params];
