// This import alone shows messages that arrive while the app is in front, until `onPushMessage` takes over. Importing
// the whole library would slow the start.
import 'expo-notifications/build/NotificationsHandler';
import type { NotificationTaskPayload } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';
import { type PushMessage, readSilentMessage, textOf, type UnseenMessage } from './pushMessageTypes';

export type { UnseenMessage };

/** Name of the task that receives data messages. `getPushToken` registers it. */
export const MESSAGE_TASK = 'messages';

type Payload = Extract<NotificationTaskPayload, { readonly data: unknown }> & { readonly messageId?: string };

function read({ data: { dataString: _, ...sent }, notification, messageId }: Payload): UnseenMessage {
  const { title, body, data } = readSilentMessage(sent);
  return {
    title: textOf(notification?.title) ?? title,
    body: textOf(notification?.body) ?? body,
    data,
    id: textOf(data.tag) ?? messageId,
    isShown: Boolean(notification),
  };
}

let listenerInFront: ((message: PushMessage) => void) | undefined;

/**
 * Sets the listener for messages that arrive as data only while the app is in front. The system reports no other
 * messages here.
 */
export function onSilentMessageInFront(listener?: (message: PushMessage) => void): void {
  listenerInFront = listener;
}

const underWay = new Set<Promise<void>>();

/**
 * Resolves only when all messages have been handled. If one handler finishes, iPhones take all of them for finished and
 * suspend the app.
 */
async function endTogether(work: Promise<void>): Promise<void> {
  underWay.add(work);
  try {
    await work;
  } finally {
    underWay.delete(work);
    while (underWay.size > 0) await Promise.allSettled(underWay);
  }
}

/**
 * Listens to messages that arrive while the app is in the background, closed or still starting. The phone starts the
 * app's code for them and suspends it when the listener has finished. Must be called at every start, before anything
 * renders.
 */
export function onUnseenMessage(listener: (message: UnseenMessage) => Promise<void>): void {
  defineTask<NotificationTaskPayload>(MESSAGE_TASK, async ({ data }) => {
    if (!('data' in data)) return;
    const message = read(data);
    if (AppState.currentState !== 'active' || !listenerInFront) await endTogether(listener(message));
    else if (!message.isShown)
      listenerInFront({ title: message.title, body: message.body, data: message.data });
  });
}
