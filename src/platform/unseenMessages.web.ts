import type { UnseenMessage } from './pushMessageTypes';

export type { UnseenMessage };

/** A closed page receives no messages. */
export const onUnseenMessage = (_listener: (message: UnseenMessage) => Promise<void>): void => undefined;
