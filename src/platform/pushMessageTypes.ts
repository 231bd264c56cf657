export interface PushMessage {
  readonly title?: string;
  readonly body?: string;
  readonly data: Readonly<Record<string, unknown>>;
  /** When the message was sent, or else when it arrived. */
  readonly time?: number;
}

export interface UnseenMessage extends PushMessage {
  /** A later message with the same ID replaces this one among the phone's notifications. */
  readonly id?: string;
  /** Whether the phone has already shown the message as a notification. */
  readonly isShown: boolean;
}

export const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/**
 * Reads a message that consists of data only. Its title is in `subject`: if it were in `title`, Android would show it
 * at once, without the text, which is still encrypted.
 */
export const readSilentMessage = ({ subject, body, ...data }: PushMessage['data']): PushMessage => ({
  title: textOf(subject),
  body: textOf(body),
  data,
});
