import { isRefusal } from '#/network/ServiceCallError';

/** The last code is still on its way, and good. */
export const isSentAlready = (error: unknown): boolean =>
  isRefusal(error, 'insufficient_interval_service_call_error');
