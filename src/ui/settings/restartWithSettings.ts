import { Platform } from 'react-native';
import { i18n } from '#/i18n';
import { logOutBeforeEnd } from '#/network/logout';
import { exitApp, restartApp } from '#/platform/appLife';
import { storage } from '#/platform/storage';
import { showError } from '../overlays/notices';

/**
 * Texts, colours and direction are chosen at the start, so a change takes a new one: on iOS the customer's,
 * who has been asked, or else the app's own. What can't be stored would only end his session.
 */
export async function restartWithSettings(
  settings: readonly (readonly [key: string, value: string])[],
  beforeRestart?: () => Promise<void>,
  withoutAsking = false,
): Promise<void> {
  try {
    await storage.setMany(settings);
  } catch {
    showError(i18n.settingMenus.notSaved);
    return;
  }
  await beforeRestart?.();
  await logOutBeforeEnd();
  if (Platform.OS === 'ios' && !withoutAsking) exitApp();
  else restartApp();
}
