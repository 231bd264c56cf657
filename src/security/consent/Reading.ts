import { createRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollEvent, ScrollViewInstance } from 'react-native';
import { i18n } from '#/i18n';
import { isReadAloud } from '#/platform/isReadAloud';
import { READING_TIME } from '#/platform/doubleTap';
import { isMotionReduced } from '#/ui/styles/motion';

/** `opening` until it is known how much is in sight; `ending` while the last lines have just come up. */
export type Progress = 'opening' | 'begun' | 'ending' | 'read';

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
    const end = (this.end ?? 0) - this.window;
    const y = Math.min(end, this.offset + step);
    this.scroller.ref.current?.scrollTo({ y, animated: !isMotionReduced() });
    this.look();
  };

  /** Another text stands there now. */
  restart(): void {
    // He may stand at the end of the last one.
    this.offset = 0;
    this.scroller.ref.current?.scrollTo({ y: 0, animated: false });
    this.move('opening');
    this.look();
  }

  private move(progress: Progress): void {
    this.progress = progress;
    this.onProgress(progress);
  }

  private hasEnded(): boolean {
    return this.progress === 'ending' || this.progress === 'read';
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
      this.move('read');
    } else {
      this.move('ending');
      this.timer = setTimeout(() => this.move('read'), READING_TIME);
    }
  }
}

interface Button {
  readonly title: string;
  readonly onPress: () => void;
  readonly disabled?: boolean;
}

/** The button for signing leads through the whole text first. A short one is in sight at once. */
export function leadThrough(reading: Reading, progress: Progress, { title, onPress }: Button): Button {
  if (progress === 'begun') {
    return { title: i18n.digitalSignatureConfirm.readOn, onPress: () => void reading.readOn() };
  }
  return { title, onPress: () => progress === 'read' && onPress(), disabled: progress === 'ending' };
}

export function useReading(): readonly [Reading, Progress] {
  const [progress, setProgress] = useState<Progress>('opening');
  const [reading] = useState(() => new Reading(setProgress));
  return [reading, progress];
}
