import {
  allowScreenCaptureAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';

const KEY = 'protected-screen';
/** iOS pictures the app for its list of recent ones as it stands: nothing may be legible through the veil. */
const OPAQUE = 1;

/** Keeps every screen out of the list of recent apps. On Android `modules/bank-phone` does so. */
export async function hideFromRecentApps(): Promise<void> {
  if (Platform.OS === 'ios') await enableAppSwitcherProtectionAsync(OPAQUE);
}

/** Keeps the screen out of screenshots and recordings. */
export const protectScreen = (): Promise<void> => preventScreenCaptureAsync(KEY);

export const unprotectScreen = (): Promise<void> => allowScreenCaptureAsync(KEY);
