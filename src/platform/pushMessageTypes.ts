export interface PushMessage {
  readonly title?: string;
  readonly body?: string;
  readonly data: Readonly<Record<string, unknown>>;
  /** When it was sent, or came. */
  readonly time?: number;
}

export interface UnseenMessage extends PushMessage {
  /** Another message by this name takes its place among those that the phone shows. */
  readonly id?: string;
  /** The phone has shown it as it came. */
  readonly isShown: boolean;
}

export const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/**
 * A message that comes as data alone. Its title has a name of its own there: Android would show a "title" at once,
 * without the words that are still sealed.
 */
export const readSilentMessage = ({ subject, body, ...data }: PushMessage['data']): PushMessage => ({
  title: textOf(subject),
  body: textOf(body),
  data,
});
