import { Platform } from 'react-native';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { AppConstants } from '#/app/AppConstants';

const { ASYNC_STORAGE_KEYS: KEYS, CUSTOMERS_NAMES, EARLIER_LOGINS, KEY_STORE_ITEMS } = AppConstants;
const { MIGRATIONS: FLAGS } = KEYS;
const { OTP } = AppConstants.APP_TYPE;

/** On every phone where the app has been used, in earlier versions too, at least one of these names is stored. */
const TRACES: readonly string[] = [
  KEYS.APPVERSION,
  KEYS.PERMISSIONS,
  KEYS.LOGIN_MENU_LIST,
  EARLIER_LOGINS.OTP_SWITCH,
  ...Object.values(FLAGS),
  ...CUSTOMERS_NAMES.keys,
];

/** Stored in a flag while its job isn't complete, because the phone may have refused to delete something. */
const BEGUN = 'BEGUN';

const isAnyStored = async (keys: readonly string[]): Promise<boolean> =>
  (await storage.getMany(keys)).some((value) => value !== null);

/** Runs a job, and marks it as done only if all of it has worked. Until then every start tries again. */
async function once(flag: string, work: () => Promise<unknown>): Promise<true> {
  if ((await storage.get(flag)) === null) {
    await work();
    await storage.set(flag, 'OK');
  }
  return true;
}

const ignore = (): void => undefined;

/** Converts what earlier versions of the app have stored. Each job is done once for each installation. */
export const Migrations = {
  /** Runs all jobs. Resolves when the login page may open, while some jobs may still be running. */
  async run(): Promise<void> {
    try {
      await Migrations.clearItemsOfDeletedApp();
    } catch {
      // The other jobs would treat the data of a deleted app as if it were that of an earlier version.
      return;
    }
    Migrations.upgradeBiometric().catch(ignore);
    Migrations.migrationToCryptoPushNotification().catch(ignore);
    await Migrations.resetOtpConfigsAfterUpdate().catch(ignore);
  },

  /**
   * iPhones keep the secure stores of a deleted app. Whoever installs the app again must not log in by the face or
   * finger of the person who used it before. If the app was merely updated, everything stays.
   */
  async clearItemsOfDeletedApp(): Promise<void> {
    if (Platform.OS !== 'ios') return;
    const { CLEAR_ITEMS_OF_DELETED_APP: FLAG } = FLAGS;
    const isBegun = (await storage.get(FLAG)) === BEGUN;
    // If somebody has used the app since, the stored items may be his.
    if (await isAnyStored(isBegun ? CUSTOMERS_NAMES.keys : TRACES)) return;
    const { CURRENT_FIREBASE_TOKEN, OLD_FIREBASE_TOKEN } = KEY_STORE_ITEMS;
    const items = [CURRENT_FIREBASE_TOKEN, OLD_FIREBASE_TOKEN, ...CUSTOMERS_NAMES.items];
    await Promise.all([
      storage.set(FLAG, BEGUN),
      BiometricsUtils.resetBiometric(),
      BiometricsUtils.resetBiometric(OTP),
      ...items.map((item) => secureStore.remove(item)),
    ]);
    await storage.set(FLAG, 'OK');
  },

  resetOtpConfigsAfterUpdate: () =>
    once(FLAGS.CLEAR_OTP_ITEMS_AFTER_UPDATE, () => OtpUtils.resetAllOtpConfigs(false)),

  upgradeBiometric: () =>
    Promise.all([Migrations.migrateMobileBankBiometric(), Migrations.migrateOtpBiometric()]),

  migrateMobileBankBiometric: () =>
    once(FLAGS.MOVE_OLD_BIOMETRICS_TO_NEW_MODULE, async () => {
      const [username, password] = await Promise.all([
        secureStore.get(EARLIER_LOGINS.USERNAME),
        secureStore.get(EARLIER_LOGINS.PASSWORD),
      ]);
      if (username && password) await BiometricsUtils.activateBiometric(username, password);
    }),

  migrateOtpBiometric: () =>
    once(FLAGS.MOVE_OLD_OTP_BIOMETRICS_TO_NEW_MODULE, async () => {
      if (await storage.get(EARLIER_LOGINS.OTP_SWITCH))
        await BiometricsUtils.activateBiometric(OTP, OTP, OTP);
    }),

  migrationToCryptoPushNotification: () =>
    once(FLAGS.ACTIVATE_PUSH_NOTIFICATION_CRYPTO_GRAPHY, async () => {
      // Imported only here, because the splash screen doesn't need it, and the push service may not have started yet.
      const { PushNotificationManager } = await import('#/utils/push/PushNotificationManager');
      await PushNotificationManager.unregisterToken();
    }),
} as const;
