import { findNativeModule } from './nativeModule';

/** Android's part of `modules/bank-phone`. */
const screen = findNativeModule<object, { onCoveredTouch: () => void }>('ScreenModule');

/** Hears of touches that counted for nothing, since they came through another app's window. */
export const onCoveredTouch = (listener: () => void): void =>
  void screen?.addListener('onCoveredTouch', listener);
