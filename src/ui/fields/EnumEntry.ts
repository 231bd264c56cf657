/** One of the values that a select offers. */
export interface EnumEntry {
  /** What forms send. */
  readonly name: string | number;
  /** What customers read. */
  readonly value: string;
  /** Chosen in a select of several; kept on the entry, so that a form drawn anew still knows it. */
  active?: boolean;
}
