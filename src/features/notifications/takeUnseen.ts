import type { UnseenMessage } from '#/platform/unseenMessages';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { isSignatureRequest, signatureRequests } from '#/utils/push/signatureRequests';
import { endSigning } from './endSigning';

/** For messages that come while the app is behind others or closed. What needs no customer is done at once. */
export async function takeUnseen({ id, isShown, ...arrived }: UnseenMessage): Promise<void> {
  const message = await PushNotificationManager.decrypt(arrived);
  // A locked phone opens no secure store; then only its notification leads there.
  if (isSignatureRequest(message)) {
    await signatureRequests.keep(message, true).catch(() => undefined);
  }
  const { eventType, publicKey } = message.data;
  if (eventType === 'MODERN_AUTHSERVER_DEACTIVATESIGN') await endSigning(publicKey);
  else if (!isShown) await PushNotificationManager.show(message, id);
}
