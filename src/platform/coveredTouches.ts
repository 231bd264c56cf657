import { findNativeModule } from './nativeModule';

/** Native module in `modules/bank-phone`, only on Android. */
const screen = findNativeModule<object, { onCoveredTouch: () => void }>('ScreenModule');

/** Calls back for each touch that Android has ignored because it came through another app's window. */
export const onCoveredTouch = (listener: () => void): void =>
  void screen?.addListener('onCoveredTouch', listener);
