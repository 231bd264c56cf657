import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { ECDHUtils } from '#/network/ECDHUtils';
import { isRefusal } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { SessionManager } from '#/network/SessionManager';
import { buildConfig } from '#/platform/buildConfig';
import { dropPushToken, getPushToken, onPushToken, subscribeToTopic } from '#/platform/notifications';
import { secureStore } from '#/platform/secureStore';
import { GeneralUtils } from '../GeneralUtils';
import { inTurn } from '../inTurn';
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

/** One step at a time: a token must not be withdrawn while it is being registered. */
const succeeds = (step: () => Promise<unknown>): Promise<boolean> =>
  inTurn(CURRENT, step).then(
    () => true,
    () => false,
  );

/** Keeps the bank's knowledge of this phone's push token in step with its customer. None of these ever fails. */
export const registration = {
  registerToken: (): Promise<boolean> => succeeds(sendToken),

  unregisterToken: (): Promise<boolean> => succeeds(withdrawToken),

  renewToken: (): Promise<boolean> =>
    succeeds(async () => {
      await Promise.allSettled([forgetTokens(), dropPushToken()]);
      await sendToken();
    }),

  /** Gives what ends it. */
  followToken: (): (() => void) => onPushToken((token) => void succeeds(() => followToken(token))),
} as const;
