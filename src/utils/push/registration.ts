import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { ECDHUtils } from '#/network/ECDHUtils';
import { Exceptions } from '#/network/Exceptions';
import { isAnswered, isRefusal } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { buildConfig } from '#/platform/buildConfig';
import {
  dropPushToken,
  getPushToken,
  hideNotifications,
  onPushToken,
  subscribeToTopic,
} from '#/platform/notifications';
import { secureStore } from '#/platform/secureStore';
import { GeneralUtils } from '../GeneralUtils';
import { inTurn } from '../inTurn';
import { forgetTokens, keepToken, readToken, type StoredToken } from './storedToken';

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

/** The bank may have it for somebody of whom this phone no longer knows: then nobody hears his messages here. */
async function introduceToken(token: string): Promise<void> {
  const topics = getTopics();
  const {
    os: platformType,
    osVersion: platformVersion,
    brand,
    model,
    dna: uniqueId,
  } = System.getInstance().deviceInfo;
  const platformModel = `${brand} ${model}`;
  const tokenAdditionalInformation = { platformType, platformVersion, platformModel, uniqueId };
  const register = async () =>
    Apis.notification.registerMobileBankToken({
      token,
      topics,
      publicKey: await getPublicKey(),
      tokenAdditionalInformation,
    });
  try {
    await register();
  } catch (error) {
    if (!isRefusal(error, Exceptions.DuplicatePushNotificationTokenException)) throw error;
    try {
      await Services.unregisterMobileBankToken({ token });
      await register();
    } catch (refusal) {
      await dropPushToken().catch(() => undefined);
      throw refusal;
    }
  }
  await Promise.all(topics.map(subscribeToTopic));
}

async function withdrawToken(): Promise<void> {
  const stored = await readToken();
  if (!stored) return;
  // What the phone still tells of is none of the next customer's business.
  if (stored.cif !== User.getInstance().cif) await hideNotifications(() => true).catch(() => undefined);
  const token = stored.isSent ? stored.token : await secureStore.get(OLD);
  if (token) {
    if (!GeneralUtils.appIsMobileBank()) throw new Error('Only the banking app withdraws its token.');
    try {
      await Services.unregisterMobileBankToken({ token });
    } catch (error) {
      // Whatever the bank has against it, trying again would change nothing.
      if (!isAnswered(error)) throw error;
    }
    await ECDHUtils.destroyStoredKey('push');
  }
  await forgetTokens();
}

/** From the first step on the phone is silent, even when the bank is too. */
async function startAnew(): Promise<void> {
  await dropPushToken().catch(() => undefined);
  await withdrawToken();
}

/** The push service may give the phone another name at any time. */
async function noteToken(token: string): Promise<StoredToken | undefined> {
  const stored = await readToken();
  if (!stored || stored.token === token) return stored;
  if (stored.isSent) await secureStore.set(OLD, stored.token);
  const renewed = { token, isSent: false, cif: stored.cif };
  await keepToken(renewed);
  return renewed;
}

/** @param renewed the name that the push service has just told. */
async function sendToken(cif: string | undefined, renewed?: string): Promise<void> {
  const { mivoServerConfigs } = System.getInstance();
  const isWanted = GeneralUtils.appIsMobileBank() && mivoServerConfigs.pushNotification?.isActive;
  // Another one may be on his way in by now.
  if (!isWanted || !cif || User.getInstance().cif !== cif) return;
  const stored = await readToken();
  if (stored && stored.cif !== cif) await startAnew();
  const token = renewed ?? (await getPushToken());
  if ((await noteToken(token))?.isSent) return;
  const oldToken = await secureStore.get(OLD);
  if (!oldToken || !(await replaceToken(oldToken, token))) await introduceToken(token);
  await keepToken({ token, isSent: true, cif });
  await secureStore.remove(OLD);
}

/** Phones tell their name after each question for it too. */
async function followToken(token: string): Promise<void> {
  const known = (await readToken())?.token;
  if (!known || known === token) return;
  const cif = (await noteToken(token))?.cif;
  // A guest leaves the phone to its owner.
  if (cif === User.getInstance().cif) await sendToken(cif, token);
}

/** One step at a time: a token must not be withdrawn while it is being registered. */
const succeeds = (step: () => Promise<unknown>): Promise<boolean> =>
  inTurn(CURRENT, step).then(
    () => true,
    () => false,
  );

/** Keeps the bank's knowledge of this phone's push token in step with its customer. None of these ever fails. */
export const registration = {
  /** For the customer who is logged in, whosever it was. */
  registerToken(): Promise<boolean> {
    const { cif } = User.getInstance();
    return succeeds(() => sendToken(cif));
  },

  unregisterToken: (): Promise<boolean> => succeeds(withdrawToken),

  /** Before a login the phone only falls silent: nobody could tell the bank. */
  renewToken(): Promise<boolean> {
    const { cif } = User.getInstance();
    return succeeds(async () => {
      await (cif ? startAnew() : dropPushToken());
      await sendToken(cif);
    });
  },

  /** Gives what ends it. */
  followToken: (): (() => void) => onPushToken((token) => void succeeds(() => followToken(token))),
} as const;
