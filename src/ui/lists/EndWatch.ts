import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { ScrollRest } from './ScrollRest';

/** "Near the end" means within this share of the view's height. */
const NEAR = 0.5;

/**
 * Calls `onNear` when the customer scrolls near the end of the rows, or when they don't fill the screen. React Native's
 * `onEndReached` misses both if the last rows are rendered late.
 */
export class EndWatch {
  private view = 0;
  private rows = 0;
  private offset = 0;
  /** Rows are rendered in several steps, so check only when the height has stopped changing. */
  private readonly growth = new ScrollRest(() => this.check());

  constructor(private readonly onNear: () => void) {}

  readonly onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    this.view = nativeEvent.layoutMeasurement.height;
    this.rows = nativeEvent.contentSize.height;
    this.offset = nativeEvent.contentOffset.y;
    this.check();
  };

  readonly onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    this.view = nativeEvent.layout.height;
    this.growth.move();
  };

  readonly onContentSizeChange = (_: number, height: number): void => {
    this.rows = height;
    this.growth.move();
  };

  stop(): void {
    this.growth.stop();
  }

  private check(): void {
    if (this.view > 0 && this.rows - this.offset - this.view <= NEAR * this.view) this.onNear();
  }
}
