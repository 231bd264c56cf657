import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { isRefusal } from '#/network/ServiceCallError';
import { SessionManager } from '#/network/SessionManager';
import { onAppStateChange } from '#/platform/appLife';
import { buildConfig } from '#/platform/buildConfig';
import {
  dropPushToken,
  getPushToken,
  onNotificationTap,
  onPushMessage,
  onPushToken,
  type PushMessage,
  requestNotificationPermission,
  showLocalNotification,
  subscribeToTopic,
  takeLaunchNotification,
} from '#/platform/notifications';
import { User } from '#/models/User';
import { ECDHUtils } from '#/network/ECDHUtils';
import { secureStore } from '#/platform/secureStore';
import { GeneralUtils } from '../GeneralUtils';
import { inTurn } from '../inTurn';
import { setPushTokens } from './pushTokens';
import { signatureRequests } from './signatureRequests';
import { forgetTokens, keepToken, readToken } from './storedToken';

const INVALID_TOKEN = 'invalid_push_token_error';
const { CURRENT_FIREBASE_TOKEN: CURRENT, OLD_FIREBASE_TOKEN: OLD } = AppConstants.KEY_STORE_ITEMS;

const getTopics = (): string[] => {
  const { APP_TYPE } = buildConfig;
  return ['general', `general_${APP_TYPE}`, `general_${APP_TYPE}_${System.getInstance().deviceInfo.os}`];
};

/** Where the bank encrypts its messages, it gets a key to do so. */
async function getPublicKey(): Promise<string | undefined> {
  if (!System.getInstance().mivoServerConfigs.pushNotification?.supportCryptography) return undefined;
  if (!(await ECDHUtils.isKestroSecretAvailable())) {
    const { data } = await Apis.notification.getPushNotificationPublicKey();
    if (data.encodedPublicKey) await ECDHUtils.storeServerPublicKey('push', data.encodedPublicKey);
  }
  return ECDHUtils.getPublicKey('push');
}

/** False when the bank knows nothing of the old token. */
async function replaceToken(oldToken: string, newToken: string): Promise<boolean> {
  try {
    await Services.refreshMobileBankToken({ newToken, oldToken, topics: getTopics() });
    return true;
  } catch (error) {
    if (isRefusal(error, INVALID_TOKEN)) return false;
    throw error;
  }
}

async function sendToken(): Promise<void> {
  const { mivoServerConfigs } = System.getInstance();
  const isWanted = GeneralUtils.appIsMobileBank() && mivoServerConfigs.pushNotification?.isActive;
  if (!isWanted || !SessionManager.isLogin()) return;
  const token = await getPushToken();
  await noteToken(token);
  if ((await readToken())?.isSent) return;
  const oldToken = await secureStore.get(OLD);
  if (!oldToken || !(await replaceToken(oldToken, token))) await introduceToken(token);
  await keepToken({ token, isSent: true, cif: User.getInstance().cif });
  await secureStore.remove(OLD);
}

async function introduceToken(token: string): Promise<void> {
  const topics = getTopics();
  const {
    os: platformType,
    osVersion: platformVersion,
    brand,
    model,
    dna: uniqueId,
  } = System.getInstance().deviceInfo;
  await Apis.notification.registerMobileBankToken({
    token,
    topics,
    publicKey: await getPublicKey(),
    tokenAdditionalInformation: {
      platformType,
      platformVersion,
      platformModel: `${brand} ${model}`,
      uniqueId,
    },
  });
  await Promise.all(topics.map(subscribeToTopic));
}

async function withdrawToken(): Promise<void> {
  const stored = await readToken();
  if (!stored) return;
  await signatureRequests.hide().catch(() => undefined);
  if (!stored.isSent) {
    await forgetTokens();
    return;
  }
  if (!GeneralUtils.appIsMobileBank()) throw new Error('Only the banking app withdraws its token.');
  await forgetTokens();
  // The bank lets nobody withdraw the token of another customer. Who leaves his phone to another loses it by the
  // renewal that follows.
  if (stored.cif === User.getInstance().cif) {
    await Services.unregisterMobileBankToken({ token: stored.token });
  }
  await ECDHUtils.destroyStoredKey('push');
}

/** The push service may give the phone another name at any time. False while the bank is to know of none. */
async function noteToken(token: string): Promise<boolean> {
  const stored = await readToken();
  if (stored && stored.token !== token) {
    if (stored.isSent) await secureStore.set(OLD, stored.token);
    await keepToken({ token, isSent: false, cif: stored.cif });
  }
  return stored !== undefined;
}

async function followToken(token: string): Promise<void> {
  if (await noteToken(token)) await sendToken();
}

let stopFollowing: (() => void) | undefined;

/** One step at a time: a token must not be withdrawn while it is being registered. */
const succeeds = (step: () => Promise<unknown>): Promise<boolean> =>
  inTurn(CURRENT, step).then(
    () => true,
    () => false,
  );

type OpenMessage = (message: PushMessage, isTapped: boolean) => void;

let openMessage: OpenMessage = () => undefined;
/** Was tapped during the splash, and waits for the login. */
let pending: PushMessage | undefined;

const isEncrypted = ({ data }: PushMessage): boolean => String(data.encrypted) === 'true';

async function decrypt(message: PushMessage): Promise<PushMessage> {
  if (!isEncrypted(message)) return message;
  const { encrypted: _, ...data } = message.data;
  // The phone may have lost its key, or got another one since.
  const body = await ECDHUtils.decryptByECDH(message.body ?? '', 'push');
  return { ...message, data, body: body || i18n.notificationCenter.unreadable };
}

/** What Android has shown by itself may come back without its words. */
const tellsSomething = ({ title, body, data }: PushMessage): boolean =>
  Boolean(title || body || data.eventType);

async function showNotificationModal(message: PushMessage): Promise<void> {
  if (!tellsSomething(message)) return;
  const screen = GeneralUtils.getCurrentScreen();
  if (!screen || screen.props.isSplashScreen) pending = message;
  else openMessage(await decrypt(message), true);
}

/** What the bank waits for comes up by itself; of all else the phone tells at the edge of the screen, as ever. */
function takeMessage(message: PushMessage): boolean {
  if (message.data.eventType) void decrypt(message).then((read) => openMessage(read, false));
  else if (isEncrypted(message)) void decrypt(message).then(showLocalNotification);
  else return false;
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
  /** `open` shows a message that the customer has tapped, or that asks something of him. */
  init(open: OpenMessage): void {
    openMessage = open;
    setPushTokens(PushNotificationManager);
    onPushMessage(takeMessage);
    onNotificationTap((message) => void showNotificationModal(message));
    onAppStateChange((state) => state === 'active' && void bringNewRequests());
  },

  /** For login pages: opens the message by which the customer has come, and what waits for his signature. */
  async interactOnQuitState(): Promise<boolean> {
    const message = pending ?? (await takeLaunchNotification().catch(() => null));
    pending = undefined;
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
    stopFollowing ??= onPushToken((token) => void succeeds(() => followToken(token)));
    await PushNotificationManager.registerToken();
    return true;
  },

  registerToken: (): Promise<boolean> => succeeds(sendToken),

  unregisterToken: (): Promise<boolean> => succeeds(withdrawToken),

  renewToken: (): Promise<boolean> =>
    succeeds(async () => {
      await Promise.allSettled([forgetTokens(), dropPushToken()]);
      await sendToken();
    }),
} as const;
