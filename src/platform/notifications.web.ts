import { getDemoDevice } from './demoDevice';
import type { PushMessage } from './pushMessageTypes';

export type { PushMessage };

/**
 * The push service of the demo device (`demoDevice.ts`) receives what the demo bank sends. It lists the shown
 * notifications in `notifications`, and `tap(index)` opens one.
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

const tell = (message: PushMessage): void => {
  service.notifications.push({ ...message, time: Date.now() });
};

export const onPushMessage = (takes: (message: PushMessage) => boolean): (() => void) =>
  service.onMessage((message) => {
    if (!takes(message)) tell(message);
  });

let waiting: PushMessage | null = null;

export const onNotificationTap = (takes: (message: PushMessage) => boolean): (() => void) =>
  service.onTap((message) => (waiting = takes(message) ? null : message));

export async function takeLaunchNotification(): Promise<PushMessage | null> {
  const message = waiting;
  waiting = null;
  return message;
}

export const showLocalNotification = async (message: PushMessage): Promise<void> => tell(message);

export const readNotifications = async (): Promise<readonly PushMessage[]> => [...service.notifications];

export async function hideNotifications(isMeant: (message: PushMessage) => boolean): Promise<void> {
  const left = service.notifications.filter((message) => !isMeant(message));
  service.notifications.splice(0, Infinity, ...left);
}
