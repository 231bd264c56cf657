import { ServiceCallError } from '#/network/ServiceCallError';

/** The last code is still on its way, and good. */
export const isSentAlready = (error: unknown): boolean =>
  error instanceof ServiceCallError && error.message === 'insufficient_interval_service_call_error';
