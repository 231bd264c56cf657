const REMEMBERED = 5000;

/** Remembers the IDs or encrypted texts of the latest requests, so that an intercepted request can't be sent again. */
export class SeenOnce {
  private readonly marks = new Set<string>();

  /** False if this ID or text was seen before. */
  take(mark: string): boolean {
    if (this.marks.has(mark)) return false;
    if (this.marks.size >= REMEMBERED) this.marks.delete(this.marks.values().next().value as string);
    this.marks.add(mark);
    return true;
  }
}
