import type { UnseenMessage } from './pushMessageTypes';

export type { UnseenMessage };

/** A closed page hears nothing. */
export const onUnseenMessage = (_listener: (message: UnseenMessage) => Promise<void>): void => undefined;
