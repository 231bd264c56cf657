export interface PushMessage {
  readonly title?: string;
  readonly body?: string;
  readonly data: Readonly<Record<string, unknown>>;
}

export interface UnseenMessage extends PushMessage {
  /** Another message by this name takes its place among those that the phone shows. */
  readonly id?: string;
  /** The phone has shown it as it came. */
  readonly isShown: boolean;
}
