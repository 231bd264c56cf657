import type { GestureResponderEvent } from 'react-native';

/** Where a finger touched the window, in points. */
export interface Touch {
  readonly x: number;
  readonly y: number;
}

let last: (Touch & { readonly at: number }) | undefined;

/** For the app's root view: notes where each touch begins, and leaves the touch to the views inside. */
export const touchWatch = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent): boolean {
    last = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: Date.now() };
    return false;
  },
};

/** The last touch, if it began less than `within` milliseconds ago. */
export function findLastTouch(within: number): Touch | undefined {
  const passed = last ? Date.now() - last.at : NaN;
  // `passed` is negative if the phone's clock has been put back since.
  return passed >= 0 && passed < within ? last : undefined;
}
