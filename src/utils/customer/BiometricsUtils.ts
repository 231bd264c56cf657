import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { buildConfig } from '#/platform/buildConfig';
import {
  type BiometryKind,
  type Credentials,
  credentials,
  CredentialsFailure,
  type CredentialsFailureReason,
} from '#/platform/credentials';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { BiometricInfo } from './BiometricInfo';
import { getInfo } from './customerInformation';
import { publish } from '../events/topicBus';

const { APP_TYPE, OBSERVER_TOPICS } = AppConstants;
type AppType = (typeof APP_TYPE)[keyof typeof APP_TYPE];

/** After these failures the stored credentials can never be read again. */
const LOST: readonly CredentialsFailureReason[] = ['invalidated', 'notAuthenticated'];

const serverName = (appType: AppType): string => `${buildConfig.APP_ID}-${appType}`;

const droppedName = (appType: AppType): string =>
  `${AppConstants.ASYNC_STORAGE_KEYS.DROPPED_BIOMETRICS}_${appType}`;

/**
 * Deletes the biometric login that an earlier version of the app has stored. Otherwise a later start would move it
 * here, in place of what the customer has chosen since.
 */
async function forgetEarlier(appType: AppType): Promise<void> {
  const { USERNAME, PASSWORD, OTP_SWITCH } = AppConstants.EARLIER_LOGINS;
  if (appType === APP_TYPE.OTP) await storage.remove(OTP_SWITCH);
  else await Promise.all([USERNAME, PASSWORD].map((item) => secureStore.remove(item)));
}

/** Deletes the stored credentials. If the phone refuses, they are marked as dropped, and no longer log anybody in. */
async function resetBiometric(appType: AppType = APP_TYPE.MOBILE_BANK): Promise<void> {
  await credentials.remove(serverName(appType)).catch(() => storage.set(droppedName(appType), 'true'));
  await forgetEarlier(appType);
}

/** Deletes credentials that are marked as dropped. Fails as long as the phone refuses. */
async function eraseDropped(appType: AppType): Promise<void> {
  if (!(await storage.get(droppedName(appType)))) return;
  await credentials.remove(serverName(appType));
  await storage.remove(droppedName(appType));
}

/** Deletes the stored credentials, and tells screens to offer no biometric login for this type of app any more. */
async function forget(appType: AppType): Promise<void> {
  try {
    await resetBiometric(appType);
  } finally {
    publish([OBSERVER_TOPICS.DEACTIVATE_BIOMETRIC], appType);
  }
}

async function configBiometric(): Promise<BiometryKind | null> {
  const kind = await credentials.getSensorKind();
  BiometricInfo.getInstance().init(kind);
  return kind;
}

const isBiometricSensorAvailable = async (): Promise<boolean> => Boolean(await configBiometric());

/** Fails when no credentials are stored. */
async function isBiometricActivate(appType: AppType = APP_TYPE.MOBILE_BANK): Promise<true> {
  await eraseDropped(appType);
  if (!(await credentials.has(serverName(appType)))) throw new Error('no biometric activated');
  return true;
}

/** Whether the device has a sensor; fails when no credentials are stored. */
async function isEligibleLoginWithBiometric(appType: AppType = APP_TYPE.MOBILE_BANK): Promise<boolean> {
  const [, isAvailable] = await Promise.all([isBiometricActivate(appType), isBiometricSensorAvailable()]);
  return isAvailable;
}

async function activateBiometric(
  username: string,
  password: string,
  appType: AppType = APP_TYPE.MOBILE_BANK,
): Promise<void> {
  await credentials.set(serverName(appType), { username, password });
  // The new credentials have overwritten those that were marked as dropped, so the mark is removed too.
  await Promise.all([storage.remove(droppedName(appType)), forgetEarlier(appType)]);
}

/** Asks for the customer's face or finger, and returns his credentials. */
async function getBiometricData(appType: AppType = APP_TYPE.MOBILE_BANK): Promise<Credentials> {
  await eraseDropped(appType);
  const { enableTitle, title = '' } = BiometricInfo.getInstance();
  let found: Credentials | null;
  try {
    found = await credentials.get(serverName(appType), { title: enableTitle, cancel: i18n.login.cancel });
  } catch (error) {
    const reason = error instanceof CredentialsFailure ? error.reason : undefined;
    if (reason && LOST.includes(reason)) await forget(appType);
    if (reason === 'tooManyAttempts') {
      const message = i18n.login.tooManyAttemptsError.replaceAll('%BIOMETRIC_TYPE%', () => title);
      System.getInstance().screenScope?.showError(message);
    }
    throw error;
  }
  if (found) return found;
  await forget(appType);
  throw new Error('no biometric activated');
}

/**
 * For logins with user name and password. If it is the same customer, his new credentials are stored; those of another
 * customer are deleted.
 */
async function resetBiometricIfUserDataChanged(
  cif: string,
  username: string,
  password: string,
): Promise<true> {
  const known = (await getInfo()).MOBILE_BANK?.BANK;
  if (!known) return true;
  if (known.cif !== cif) await resetBiometric();
  else if (await isEligibleLoginWithBiometric()) await activateBiometric(username, password);
  return true;
}

/**
 * Login credentials that the phone gives out only for the customer's face or finger. Each type of app has an entry of
 * its own.
 */
export const BiometricsUtils = {
  appHasBiometricFeature: (): boolean => Boolean(System.getInstance().clientFeatures.biometricFeature),
  configBiometric,
  isBiometricSensorAvailable,
  isBiometricActivate,
  isEligibleLoginWithBiometric,
  activateBiometric,
  getBiometricData,
  resetBiometric,
  resetBiometricIfUserDataChanged,
} as const;
