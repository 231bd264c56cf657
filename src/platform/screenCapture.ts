import {
  allowScreenCaptureAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { AppState, Platform } from 'react-native';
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

async function hide(): Promise<void> {
  if (window) return window.hide(true);
  try {
    await preventScreenCaptureAsync();
  } catch {
    // iPhones refuse while none of the app's windows is on the screen.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      if (holders.size > 0) void hide();
    });
  }
}

/** Keeps the screen out of screenshots and recordings until nobody holds on to that any more. */
export async function protectScreen(holder = SCREEN): Promise<void> {
  holders.add(holder);
  await hide();
}

export async function unprotectScreen(holder = SCREEN): Promise<void> {
  holders.delete(holder);
  if (holders.size === 0) await (window ? window.hide(false) : allowScreenCaptureAsync());
}
