import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { loadTexts, reInitI18n } from '#/i18n';
import { storage } from '#/platform/storage';
import type { UnseenMessage } from '#/platform/unseenMessages';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { isSignatureRequest, signatureRequests } from '#/utils/push/signatureRequests';
import { endSigning } from './endSigning';

/** The phone wakes the app without the settings that a start brings. */
async function speakHisLanguage(): Promise<void> {
  const { localeSetting } = System.getInstance().themeConfig;
  if (localeSetting.currentLocale) return;
  const chosen = await storage.get(AppConstants.ASYNC_STORAGE_KEYS.CURRENT_LOCALE).catch(() => null);
  // The app may have started meanwhile.
  if (!chosen || localeSetting.currentLocale) return;
  localeSetting.currentLocale = chosen;
  await loadTexts();
  reInitI18n();
}

/** For messages that come while the app is behind others, closed or starting. What needs no customer is done at once. */
export async function takeUnseen({ id, isShown, ...arrived }: UnseenMessage): Promise<void> {
  await speakHisLanguage();
  const message = await PushNotificationManager.decrypt(arrived);
  // A locked phone opens no secure store; then only its notification leads there.
  if (isSignatureRequest(message)) {
    await signatureRequests.keep(message, true).catch(() => undefined);
  }
  const { eventType, publicKey } = message.data;
  if (eventType === 'MODERN_AUTHSERVER_DEACTIVATESIGN') await endSigning(publicKey);
  else if (!isShown) await PushNotificationManager.show(message, id);
}
