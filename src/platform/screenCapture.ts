import {
  allowScreenCaptureAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { AppState, Platform } from 'react-native';
import { findNativeModule } from './nativeModule';

/** Strength of the blur in the iPhone's list of recent apps: at 1 nothing can be read through it. */
const OPAQUE = 1;

/** Hides the app's content in the list of recent apps. On Android `modules/bank-phone` does that. */
export async function hideFromRecentApps(): Promise<void> {
  if (Platform.OS === 'ios') await enableAppSwitcherProtectionAsync(OPAQUE);
}

/**
 * Native module in `modules/bank-phone`, only on Android. It also hides the app while another app is in front of it.
 */
const window = findNativeModule<{ hide(isHidden: boolean): Promise<void> }>('ScreenModule');

const SCREEN = 'screen';
/**
 * Names of those who want screenshots blocked now. The screen capture library could count them itself, by keys, but on
 * iPhones a block with two keys never ends.
 */
const holders = new Set<string>();

async function hide(): Promise<void> {
  if (window) return window.hide(true);
  try {
    await preventScreenCaptureAsync();
  } catch {
    // iPhones can't block screenshots while the app has no window on the screen, so try again when the app comes to the
    // front.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      if (holders.size > 0) void hide();
    });
  }
}

/** Blocks screenshots and recordings until `unprotectScreen` has been called for every holder. */
export async function protectScreen(holder = SCREEN): Promise<void> {
  holders.add(holder);
  await hide();
}

export async function unprotectScreen(holder = SCREEN): Promise<void> {
  holders.delete(holder);
  if (holders.size === 0) await (window ? window.hide(false) : allowScreenCaptureAsync());
}
