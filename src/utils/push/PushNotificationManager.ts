import { i18n } from '#/i18n';
import { onAppStateChange } from '#/platform/appLife';
import {
  onNotificationTap,
  onPushMessage,
  type PushMessage,
  requestNotificationPermission,
  showLocalNotification,
  takeLaunchNotification,
} from '#/platform/notifications';
import { ECDHUtils } from '#/network/ECDHUtils';
import { SessionManager } from '#/network/SessionManager';
import { GeneralUtils } from '../GeneralUtils';
import { setPushTokens } from './pushTokens';
import { registration } from './registration';
import { signatureRequests } from './signatureRequests';

let stopFollowing: (() => void) | undefined;

type OpenMessage = (message: PushMessage, isTapped: boolean) => void;

let openMessage: OpenMessage = () => undefined;

const isEncrypted = ({ data }: PushMessage): boolean => String(data.encrypted) === 'true';

async function decrypt(message: PushMessage): Promise<PushMessage> {
  if (!isEncrypted(message)) return message;
  const { encrypted: _, ...data } = message.data;
  const body = message.body && (await ECDHUtils.decryptByECDH(message.body, 'push'));
  // The message was encrypted with a key that the phone no longer has. It may be for a former owner, so nothing of it
  // is shown.
  if (message.body && !body) return { body: i18n.notificationCenter.unreadable, data: {} };
  return { ...message, data, body };
}

/**
 * Whether a message has anything to show. Those that Android has displayed by itself may arrive here without their
 * text.
 */
const tellsSomething = ({ title, body, data }: PushMessage): boolean =>
  Boolean(title || body || data.eventType);

/**
 * Opens a notification that the customer has tapped. Returns false during the splash screen; the login page then opens
 * it.
 */
function showNotificationModal(message: PushMessage): boolean {
  const screen = GeneralUtils.getCurrentScreen();
  if (!screen || screen.props.isSplashScreen) return false;
  if (tellsSomething(message)) void decrypt(message).then((read) => openMessage(read, true));
  return true;
}

/**
 * Opens messages at once if the bank waits for an answer. Other encrypted ones become notifications once they are
 * decrypted. Returns false for all others, which the phone shows by itself.
 */
function takeMessage(message: PushMessage): boolean {
  if (!message.data.eventType && !isEncrypted(message)) return false;
  void decrypt(message).then((read) =>
    read.data.eventType ? openMessage(read, false) : showLocalNotification(read),
  );
  return true;
}

async function bringNewRequests(): Promise<readonly PushMessage[]> {
  const messages = await signatureRequests.findNew().catch(() => []);
  for (const message of messages) openMessage(await decrypt(message), false);
  return messages;
}

/** Opens all requests that wait for the customer's signature. Resolves to true if there are any. */
async function bringRequests(): Promise<boolean> {
  const kept = await signatureRequests.readAll().catch(() => []);
  for (const { message } of kept) openMessage(message, false);
  return (await bringNewRequests()).length > 0 || kept.length > 0;
}

/** Registers this device for its customer's push messages, and shows them. None of these functions ever fails. */
export const PushNotificationManager = {
  registerToken: registration.registerToken,
  unregisterToken: registration.unregisterToken,
  renewToken: registration.renewToken,

  /** `open` shows a message that the customer has tapped, or that asks something of him. */
  init(open: OpenMessage): void {
    openMessage = open;
    setPushTokens(PushNotificationManager);
    onPushMessage(takeMessage);
    onNotificationTap(showNotificationModal);
    onAppStateChange((state) => state === 'active' && void bringNewRequests());
  },

  /**
   * Called by login pages. Opens the notification with which the customer has started the app, and the requests that
   * wait for his signature.
   */
  async interactOnQuitState(): Promise<boolean> {
    const message = await takeLaunchNotification().catch(() => null);
    const hasCome = message !== null && tellsSomething(message);
    if (hasCome) openMessage(await decrypt(message), true);
    return (await bringRequests()) || hasCome;
  },

  bringRequests,

  decrypt,

  /** Shows a notification for a push message that the app has decrypted, unless there is nothing to read in it. */
  async show(message: PushMessage, id?: string): Promise<void> {
    if (tellsSomething(message)) await showLocalNotification(message, id);
  },

  /** Asks the customer to allow notifications. The system asks only once and remembers his answer. */
  async requestPermission(): Promise<boolean> {
    const isAllowed = await requestNotificationPermission().catch(() => false);
    if (!isAllowed) return false;
    stopFollowing ??= registration.followToken();
    // A login that still lacks its second factor may be that of somebody who has only borrowed the phone. The phone
    // stays registered for its owner then.
    if (!SessionManager.isTemporary()) await PushNotificationManager.registerToken();
    return true;
  },
} as const;
