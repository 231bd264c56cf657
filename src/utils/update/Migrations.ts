import { Platform } from 'react-native';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { AppConstants } from '#/app/AppConstants';

const { APPVERSION, MIGRATIONS: FLAGS } = AppConstants.ASYNC_STORAGE_KEYS;
const { OTP } = AppConstants.APP_TYPE;

/** Left behind by earlier versions of the app. */
const OLD_USERNAME = 'username';
const OLD_PASSWORD = 'password';
const OLD_BIOMETRIC_SWITCH = 'biometricLoginEnable';

/** Marks the work as done only when all of it was; until then every start tries again. */
async function once(flag: string, work: () => Promise<unknown>): Promise<true> {
  if ((await storage.get(flag)) === null) {
    await work();
    await storage.set(flag, 'OK');
  }
  return true;
}

const ignore = (): void => undefined;

/** Brings what earlier versions of the app stored into today's form, each job once for each installation. */
export const Migrations = {
  /** All jobs. Resolves when the login page may open, for which some of them needn't be done. */
  async run(): Promise<void> {
    try {
      await Migrations.clearItemsOfDeletedApp();
    } catch {
      // The flags of the others would keep it from trying again.
      return;
    }
    Migrations.upgradeBiometric().catch(ignore);
    Migrations.migrationToCryptoPushNotification().catch(ignore);
    await Migrations.resetOtpConfigsAfterUpdate().catch(ignore);
  },

  /**
   * iPhones keep the secure stores of an app that is deleted. Whoever installs it again must not come in by the face or the
   * finger of who was there before. Where anything of these is stored, the app was merely updated, or is in use again.
   */
  async clearItemsOfDeletedApp(): Promise<void> {
    if (Platform.OS !== 'ios') return;
    const { keys, items } = AppConstants.CUSTOMERS_NAMES;
    const stored = await storage.getMany([APPVERSION, ...Object.values(FLAGS), ...keys]);
    if (stored.some((value) => value !== null)) return;
    await Promise.all([
      BiometricsUtils.resetBiometric(),
      BiometricsUtils.resetBiometric(OTP),
      ...[OLD_USERNAME, OLD_PASSWORD, ...items].map((item) => secureStore.remove(item)),
    ]);
    await storage.set(FLAGS.CLEAR_ITEMS_OF_DELETED_APP, 'OK');
  },

  resetOtpConfigsAfterUpdate: () =>
    once(FLAGS.CLEAR_OTP_ITEMS_AFTER_UPDATE, () => OtpUtils.resetAllOtpConfigs(false)),

  upgradeBiometric: () =>
    Promise.all([Migrations.migrateMobileBankBiometric(), Migrations.migrateOtpBiometric()]),

  migrateMobileBankBiometric: () =>
    once(FLAGS.MOVE_OLD_BIOMETRICS_TO_NEW_MODULE, async () => {
      const [username, password] = await Promise.all([
        secureStore.get(OLD_USERNAME),
        secureStore.get(OLD_PASSWORD),
      ]);
      if (!username || !password) return;
      await BiometricsUtils.activateBiometric(username, password);
      await Promise.all([secureStore.remove(OLD_USERNAME), secureStore.remove(OLD_PASSWORD)]);
    }),

  migrateOtpBiometric: () =>
    once(FLAGS.MOVE_OLD_OTP_BIOMETRICS_TO_NEW_MODULE, async () => {
      if (!(await storage.get(OLD_BIOMETRIC_SWITCH))) return;
      await BiometricsUtils.activateBiometric(OTP, OTP, OTP);
      await storage.remove(OLD_BIOMETRIC_SWITCH);
    }),

  migrationToCryptoPushNotification: () =>
    once(FLAGS.ACTIVATE_PUSH_NOTIFICATION_CRYPTO_GRAPHY, async () => {
      // Only now: the splash needs none of it, and the push service may not have started yet.
      const { PushNotificationManager } = await import('#/utils/push/PushNotificationManager');
      await PushNotificationManager.unregisterToken();
    }),
} as const;
