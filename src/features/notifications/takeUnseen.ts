import type { UnseenMessage } from '#/platform/unseenMessages';
import { PushNotificationManager } from '#/utils/push/PushNotificationManager';
import { endSigning } from './endSigning';

/** For messages that come while the app is behind others or closed. What needs no customer is done at once. */
export async function takeUnseen(message: UnseenMessage): Promise<void> {
  const { data, isShown } = message;
  if (data.eventType === 'MODERN_AUTHSERVER_DEACTIVATESIGN') await endSigning(data.publicKey);
  else if (!isShown) await PushNotificationManager.show(message);
}
