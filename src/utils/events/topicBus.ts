import { emitter, type Subscription } from '#/platform/emitter';
import { rethrow } from '#/platform/rethrow';

export interface TopicMessage<T = unknown> {
  readonly topic: string;
  readonly data?: T;
  /** Why the load behind this message failed. */
  readonly error?: unknown;
}

const MESSAGE = 'topic-message';

/** Tells everybody who listens now, before it returns. Nothing is kept for later listeners. */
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
      // One broken listener must not keep the news from the others; the crash reporter still hears of it.
      rethrow(failure);
    }
  });
}
