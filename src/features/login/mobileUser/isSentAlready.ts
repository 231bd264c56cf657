import { isRefusal } from '#/network/ServiceCallError';

/** True when the bank sends no new code because the last one was sent a moment ago and is still valid. */
export const isSentAlready = (error: unknown): boolean =>
  isRefusal(error, 'insufficient_interval_service_call_error');
