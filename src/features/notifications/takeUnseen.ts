import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { loadTexts, reInitI18n } from '#/i18n';
import { storage } from '#/platform/storage';
import type { UnseenMessage } from '#/platform/unseenMessages';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { isSignatureRequest, signatureRequests } from '#/utils/push/signatureRequests';
import { endSigning } from './endSigning';

/** Loads the texts in the customer's language. When a push message wakes the app, the usual start hasn't done that. */
async function speakHisLanguage(): Promise<void> {
  const { localeSetting } = System.getInstance().themeConfig;
  if (localeSetting.currentLocale) return;
  const chosen = await storage.get(AppConstants.ASYNC_STORAGE_KEYS.CURRENT_LOCALE).catch(() => null);
  // The usual start may have set the language meanwhile.
  if (!chosen || localeSetting.currentLocale) return;
  localeSetting.currentLocale = chosen;
  await loadTexts();
  reInitI18n();
}

/**
 * Handles push messages that arrive while the app is in the background, closed or starting. Whatever needs no customer
 * is done at once.
 */
export async function takeUnseen({ id, isShown, ...arrived }: UnseenMessage): Promise<void> {
  await speakHisLanguage();
  const message = await PushNotificationManager.decrypt(arrived);
  // While the phone is locked, the secure storage can't be opened. The request is then only reachable through its
  // notification.
  if (isSignatureRequest(message)) {
    await signatureRequests.keep(message, true).catch(() => undefined);
  }
  const { eventType, publicKey } = message.data;
  if (eventType === 'MODERN_AUTHSERVER_DEACTIVATESIGN') await endSigning(publicKey);
  else if (!isShown) await PushNotificationManager.show(message, id);
}
