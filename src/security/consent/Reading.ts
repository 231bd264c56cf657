import { createRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollEvent, ScrollViewInstance } from 'react-native';
import { isReadAloud } from '#/platform/isReadAloud';
import { leadReaderOn } from '#/platform/leadReader';
import { isMotionReduced } from '#/ui/styles/motion';

/**
 * `opening` until it is known how much is in sight; `short` when that is all of it; `ended` once the end of a longer
 * one has come up.
 */
export type Progress = 'opening' | 'short' | 'begun' | 'ended';

/** Until nothing has moved for so long, in milliseconds, a text neither has its place nor stands still. */
const CALM = 100;
/** Frame and padding below the last line: of that line itself nothing may be out of sight. */
const MARGIN = 13;
/** Of what is in sight; the rest stays, so that nobody loses his place. */
const STEP = 0.8;

/** Follows how far a text has been in sight. */
export class Reading {
  private progress: Progress = 'opening';
  private window = 0;
  private offset = 0;
  private end?: number;
  private timer?: ReturnType<typeof setTimeout>;
  private isLed = false;

  constructor(private readonly onProgress: (progress: Progress) => void) {}

  /** For the view that scrolls. */
  readonly scroller = {
    ref: createRef<ScrollViewInstance>(),
    scrollEventThrottle: 16,
    onLayout: ({ nativeEvent }: LayoutChangeEvent): void => {
      this.window = nativeEvent.layout.height;
      this.look();
    },
    onScroll: ({ nativeEvent }: ScrollEvent): void => {
      this.offset = nativeEvent.contentOffset.y;
      this.look();
    },
  };

  /** For the first view in it, which ends with the text. */
  readonly onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    const end = layout.y + layout.height;
    // Nobody has seen yet what has come since.
    const isLonger = this.end !== undefined && end > this.end + 1;
    if (isLonger && this.hasEnded()) this.move('begun');
    this.end = end;
    this.look();
  };

  /** Shows the next lines. */
  readonly readOn = async (): Promise<void> => {
    // A text that is read aloud comes whole, wherever it stands: paging through it would tell nothing new.
    const step = (await isReadAloud()) ? Infinity : this.window * STEP;
    this.isLed = true;
    const end = (this.end ?? 0) - this.window;
    const y = Math.min(end, this.offset + step);
    this.scroller.ref.current?.scrollTo({ y, animated: !isMotionReduced() });
    this.look();
  };

  /** Another text stands there now. */
  restart(): void {
    // He may stand at the end of the last one.
    this.offset = 0;
    this.isLed = false;
    this.scroller.ref.current?.scrollTo({ y: 0, animated: false });
    this.move('opening');
    this.look();
  }

  private move(progress: Progress): void {
    this.progress = progress;
    this.onProgress(progress);
  }

  private hasEnded(): boolean {
    return this.progress === 'short' || this.progress === 'ended';
  }

  private look(): void {
    if (this.hasEnded()) return;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.judge(), CALM);
  }

  private judge(): void {
    if (!this.window || this.end === undefined) return;
    if (this.offset + this.window < this.end - MARGIN) {
      this.move('begun');
    } else if (this.progress === 'opening') {
      this.move('short');
    } else {
      // The button that has led him here goes, and would leave keys and readers beside the one that refuses.
      if (this.isLed) leadReaderOn(this.scroller.ref.current);
      this.move('ended');
    }
  }
}

interface SigningButton {
  readonly onPress: () => void;
  readonly disabled: boolean;
}

/** The button that binds is shut until all that has to be read has been in sight. */
export const onceRead = (progress: Progress, sign: () => void): SigningButton => ({
  onPress: () => (progress === 'short' || progress === 'ended') && sign(),
  disabled: progress === 'begun',
});

export function useReading(): readonly [Reading, Progress] {
  const [progress, setProgress] = useState<Progress>('opening');
  const [reading] = useState(() => new Reading(setProgress));
  return [reading, progress];
}
