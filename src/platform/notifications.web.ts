import { getDemoDevice } from './demoDevice';
import type { PushMessage } from './pushMessageTypes';

export type { PushMessage };

/**
 * The push service of the demo device brings what the demo bank sends. What the phone shows waits in its
 * `notifications`, where `tap(index)` opens one.
 */
const service = getDemoDevice().pushService;

export const requestNotificationPermission = async (): Promise<boolean> =>
  (getDemoDevice().state.permissions['android.permission.POST_NOTIFICATIONS'] ?? 'granted') === 'granted';

export const getPushToken = async (): Promise<string> => service.token;

export const dropPushToken = async (): Promise<void> => service.dropToken();

export const onPushToken = (_listener: (token: string) => void): (() => void) => {
  return () => undefined;
};

export const subscribeToTopic = async (topic: string): Promise<void> => void service.topics.add(topic);

export const onPushMessage = (takes: (message: PushMessage) => boolean): (() => void) =>
  service.onMessage((message) => {
    if (!takes(message)) service.notifications.push(message);
  });

export const onNotificationTap = (listener: (message: PushMessage) => void): (() => void) =>
  service.onTap(listener);

export const takeLaunchNotification = async (): Promise<PushMessage | null> => null;

export const showLocalNotification = async (message: PushMessage): Promise<void> => {
  service.notifications.push(message);
};

export const readNotifications = async (): Promise<readonly PushMessage[]> => [...service.notifications];

export async function hideNotifications(isMeant: (message: PushMessage) => boolean): Promise<void> {
  const left = service.notifications.filter((message) => !isMeant(message));
  service.notifications.splice(0, Infinity, ...left);
}
