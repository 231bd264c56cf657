import type { NotificationTaskPayload } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import type { UnseenMessage } from './pushMessageTypes';

export type { UnseenMessage };

/** `getPushToken` asks the phone for it. */
export const MESSAGE_TASK = 'messages';

type Payload = Extract<NotificationTaskPayload, { readonly data: unknown }> & { readonly messageId?: string };

const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

function read({ data: { dataString: _, ...data }, notification, messageId }: Payload): UnseenMessage {
  const title = textOf(notification?.title ?? data.title);
  const body = textOf(notification?.body ?? data.body);
  return { title, body, data, id: textOf(data.tag) ?? messageId, isShown: Boolean(notification) };
}

/**
 * Hears of messages that come while the app is behind others or closed: the phone wakes its code for them, and lets it
 * sleep when the listener has done. To be called at every start, before anything is drawn.
 */
export function onUnseenMessage(listener: (message: UnseenMessage) => Promise<void>): void {
  defineTask<NotificationTaskPayload>(MESSAGE_TASK, async ({ data }) => {
    if (!('data' in data)) return;
    // While the app is in front `onPushMessage` hears of it too, on iPhones only of what would be shown.
    const isHeard = Platform.OS === 'android' || data.notification !== null;
    if (AppState.currentState !== 'active' || !isHeard) await listener(read(data));
  });
}
