import {
  allowScreenCaptureAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';
import { findNativeModule } from './nativeModule';

/** iOS pictures the app for its list of recent ones as it stands: nothing may be legible through the veil. */
const OPAQUE = 1;

/** Keeps every screen out of the list of recent apps. On Android `modules/bank-phone` does so. */
export async function hideFromRecentApps(): Promise<void> {
  if (Platform.OS === 'ios') await enableAppSwitcherProtectionAsync(OPAQUE);
}

/** Android's part of `modules/bank-phone`, which also hides what stands behind other apps. */
const window = findNativeModule<{ hide(isHidden: boolean): Promise<void> }>('ScreenModule');

const SCREEN = 'screen';
/** Counted here: iPhones would never get out of a protection that the library was asked for under two names. */
const holders = new Set<string>();

/** Keeps the screen out of screenshots and recordings until nobody holds on to that any more. */
export async function protectScreen(holder = SCREEN): Promise<void> {
  holders.add(holder);
  await (window ? window.hide(true) : preventScreenCaptureAsync());
}

export async function unprotectScreen(holder = SCREEN): Promise<void> {
  holders.delete(holder);
  if (holders.size === 0) await (window ? window.hide(false) : allowScreenCaptureAsync());
}
