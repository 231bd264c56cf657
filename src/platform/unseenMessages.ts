// Until `onPushMessage` listens, it shows by itself what comes with words while the app is in front. The rest of its
// library would hold up the start.
import 'expo-notifications/build/NotificationsHandler';
import type { NotificationTaskPayload } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';
import { type PushMessage, readSilentMessage, textOf, type UnseenMessage } from './pushMessageTypes';

export type { UnseenMessage };

/** `getPushToken` asks the phone for it. */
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

/** From then on these are his: what comes as data alone while the app is in front. The phone tells of nothing else. */
export function onSilentMessageInFront(listener?: (message: PushMessage) => void): void {
  listenerInFront = listener;
}

const underWay = new Set<Promise<void>>();

/** An iPhone takes the end of one for the end of all that it has woken the app for, and lets it sleep. */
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
 * Hears of messages that come while the app is behind others, closed or still starting: the phone wakes its code for
 * them, and lets it sleep when the listener has done. To be called at every start, before anything is drawn.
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
