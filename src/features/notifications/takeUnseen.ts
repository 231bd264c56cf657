import type { UnseenMessage } from '#/platform/unseenMessages';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { isSignatureRequest, signatureRequests } from '#/utils/push/signatureRequests';
import { endSigning } from './endSigning';

/** For messages that come while the app is behind others or closed. What needs no customer is done at once. */
export async function takeUnseen(message: UnseenMessage): Promise<void> {
  const { title, body, data, isShown } = message;
  // A locked phone opens no secure store; then only its notification leads there.
  if (isSignatureRequest(message)) {
    await signatureRequests.keep({ title, body, data }, true).catch(() => undefined);
  }
  if (data.eventType === 'MODERN_AUTHSERVER_DEACTIVATESIGN') await endSigning(data.publicKey);
  else if (!isShown) await PushNotificationManager.show(message);
}
