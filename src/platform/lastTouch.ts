import type { GestureResponderEvent } from 'react-native';

/** Where a finger came down, in the window. */
export interface Touch {
  readonly x: number;
  readonly y: number;
}

let last: (Touch & { readonly at: number }) | undefined;

/** For the view around everything: it sees each touch begin, and takes none. */
export const touchWatch = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent): boolean {
    last = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: Date.now() };
    return false;
  },
};

/** The last touch, if it began within so many milliseconds. */
export function findLastTouch(within: number): Touch | undefined {
  const passed = last ? Date.now() - last.at : NaN;
  // The phone's clock may have been put back meanwhile.
  return passed >= 0 && passed < within ? last : undefined;
}
