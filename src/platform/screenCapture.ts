import {
  allowScreenCaptureAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';

/** iOS pictures the app for its list of recent ones as it stands: nothing may be legible through the veil. */
const OPAQUE = 1;

/** Keeps every screen out of the list of recent apps. On Android `modules/bank-phone` does so. */
export async function hideFromRecentApps(): Promise<void> {
  if (Platform.OS === 'ios') await enableAppSwitcherProtectionAsync(OPAQUE);
}

const SCREEN = 'screen';
/** Counted here: iPhones would never get out of a protection that the library was asked for under two names. */
const holders = new Set<string>();

/** Keeps the screen out of screenshots and recordings until nobody holds on to that any more. */
export async function protectScreen(holder = SCREEN): Promise<void> {
  holders.add(holder);
  await preventScreenCaptureAsync();
}

export async function unprotectScreen(holder = SCREEN): Promise<void> {
  holders.delete(holder);
  if (holders.size === 0) await allowScreenCaptureAsync();
}
