/**
 * A scroll view counts as resting after this many milliseconds without an event, since browsers don't report the end of
 * scrolling.
 */
const STILL = 100;

/** Calls `onRest` when a scroll view has stopped moving, whether the customer or the app has scrolled it. */
export class ScrollRest {
  private timer?: ReturnType<typeof setTimeout>;
  private isHeld = false;

  constructor(private readonly onRest: () => void) {}

  /** Call this on every scroll event. */
  move = (): void => {
    clearTimeout(this.timer);
    if (!this.isHeld) this.timer = setTimeout(this.onRest, STILL);
  };

  /**
   * Call this when a finger touches the view: while it stays there, the view isn't at rest, even if it doesn't move.
   */
  hold = (): void => {
    this.isHeld = true;
    clearTimeout(this.timer);
  };

  release = (): void => {
    if (!this.isHeld) return;
    this.isHeld = false;
    this.move();
  };

  stop = (): void => clearTimeout(this.timer);
}
