import { Platform } from 'react-native';
import { logOutBeforeEnd } from '#/network/logout';
import { exitApp, restartApp } from '#/platform/appLife';
import { storage } from '#/platform/storage';

/**
 * Texts, colours and direction are chosen at the start, so a change takes a new one: on iOS the customer's,
 * who has been asked, or else the app's own.
 */
export async function restartWithSettings(
  settings: readonly (readonly [key: string, value: string])[],
  beforeRestart?: () => Promise<void>,
  withoutAsking = false,
): Promise<void> {
  try {
    await storage.setMany(settings);
  } finally {
    await beforeRestart?.();
    await logOutBeforeEnd();
    if (Platform.OS === 'ios' && !withoutAsking) exitApp();
    else restartApp();
  }
}
