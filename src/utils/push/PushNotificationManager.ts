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
  // Sealed for a key that the phone has no longer: nothing of it is for who may have the phone now.
  if (message.body && !body) return { body: i18n.notificationCenter.unreadable, data: {} };
  return { ...message, data, body };
}

/** What Android has shown by itself may come back without its words. */
const tellsSomething = ({ title, body, data }: PushMessage): boolean =>
  Boolean(title || body || data.eventType);

/** What is tapped during the splash waits for the login page. */
function showNotificationModal(message: PushMessage): boolean {
  const screen = GeneralUtils.getCurrentScreen();
  if (!screen || screen.props.isSplashScreen) return false;
  if (tellsSomething(message)) void decrypt(message).then((read) => openMessage(read, true));
  return true;
}

/** What the bank waits for comes up by itself; of all else the phone tells at the edge of the screen, as ever. */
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

/** Brings back all that waits for the customer's signature. True when something does. */
async function bringRequests(): Promise<boolean> {
  const kept = await signatureRequests.readAll().catch(() => []);
  for (const { message } of kept) openMessage(message, false);
  return (await bringNewRequests()).length > 0 || kept.length > 0;
}

/** Keeps the bank's push service in step with this device and its customer. None of these ever fails. */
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

  /** For login pages: opens the message by which the customer has come, and what waits for his signature. */
  async interactOnQuitState(): Promise<boolean> {
    const message = await takeLaunchNotification().catch(() => null);
    const hasCome = message !== null && tellsSomething(message);
    if (hasCome) openMessage(await decrypt(message), true);
    return (await bringRequests()) || hasCome;
  },

  bringRequests,

  decrypt,

  /** For a message of which nobody has told the customer in readable words. */
  async show(message: PushMessage, id?: string): Promise<void> {
    if (tellsSomething(message)) await showLocalNotification(message, id);
  },

  /** Asks the customer, once for each phone: the system remembers his answer. */
  async requestPermission(): Promise<boolean> {
    const isAllowed = await requestNotificationPermission().catch(() => false);
    if (!isAllowed) return false;
    stopFollowing ??= registration.followToken();
    // Half a login may be a guest's, who leaves the phone to its owner.
    if (!SessionManager.isTemporary()) await PushNotificationManager.registerToken();
    return true;
  },
} as const;
