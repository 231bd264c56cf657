import { emitter, type Subscription } from '#/platform/emitter';
import { rethrow } from '#/platform/rethrow';

export interface TopicMessage<T = unknown> {
  readonly topic: string;
  readonly data?: T;
  /** The error, if the message tells of a load that has failed. */
  readonly error?: unknown;
}

const MESSAGE = 'topic-message';

/** Calls all present listeners before it returns. Later listeners don't get the message. */
export function publish(topics: readonly string[], data?: unknown, error?: unknown): void {
  for (const topic of topics) {
    emitter.emit(MESSAGE, { topic, data, error } satisfies TopicMessage);
  }
}

export function listenToTopics<T>(
  topics: readonly string[],
  handler: (message: TopicMessage<T>) => void,
): Subscription {
  return emitter.addListener<TopicMessage<T>>(MESSAGE, (message) => {
    if (!topics.includes(message.topic)) return;
    try {
      handler(message);
    } catch (failure) {
      // If one listener fails, the others must still get the message. The crash reporter gets the error.
      rethrow(failure);
    }
  });
}
