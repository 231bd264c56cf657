import { Platform } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { credentials } from '#/platform/credentials';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { Migrations } from './Migrations';

jest.mock('#/platform/credentials', () => ({
  credentials: { set: jest.fn(), remove: jest.fn(async () => undefined) },
}));
jest.mock('#/platform/notifications', () => ({ hideNotifications: async () => undefined }));
jest.mock('#/platform/secureStore');

const FLAGS = Object.values(AppConstants.ASYNC_STORAGE_KEYS.MIGRATIONS);

const readAll = (keys: readonly string[]) => Promise.all(keys.map(secureStore.get));

test('the biometric login of an earlier version is moved once, as soon as the sensor accepts it', async () => {
  await secureStore.set('username', 'demo');
  await secureStore.set('password', 'secret');
  jest.mocked(credentials.set).mockRejectedValueOnce(new Error('Nothing is enrolled.'));
  await expect(Migrations.upgradeBiometric()).rejects.toThrow();
  expect(await readAll(['username', 'password'])).toEqual(['demo', 'secret']);

  await Migrations.upgradeBiometric();
  await Migrations.upgradeBiometric();
  expect(await readAll(['username', 'password'])).toEqual([null, null]);
  expect(jest.mocked(credentials.set).mock.calls.map(([, entry]) => entry)).toEqual([
    { username: 'demo', password: 'secret' },
    { username: 'demo', password: 'secret' },
  ]);
});

test('the biometric login of an earlier version never replaces one that was chosen since', async () => {
  const written = () => jest.mocked(credentials.set).mock.calls.map(([, { username }]) => username);
  const leaveBehind = async () => {
    await storage.removeMany(FLAGS);
    await storage.set('biometricLoginEnable', 'true');
    await secureStore.set('username', 'demo');
    await secureStore.set('password', 'secret');
    jest.mocked(credentials.set).mockReset().mockRejectedValueOnce(new Error('Nothing is enrolled.'));
    await expect(Migrations.migrateMobileBankBiometric()).rejects.toThrow();
  };
  await leaveBehind();
  await BiometricsUtils.activateBiometric('reader', 'his own');
  await Migrations.migrateMobileBankBiometric();
  expect(written()).toEqual(['demo', 'reader']);

  await leaveBehind();
  // Another customer takes over the phone, which erases the biometric login.
  await BiometricsUtils.resetBiometric();
  await BiometricsUtils.resetBiometric('otp');
  await Migrations.upgradeBiometric();
  expect(written()).toEqual(['demo']);
});

test('the old push token is deleted even before the push service has started', async () => {
  await secureStore.set('currentFirebaseToken', JSON.stringify({ token: 'old', isSent: false }));
  await Migrations.migrationToCryptoPushNotification();
  expect(await secureStore.get('currentFirebaseToken')).toBeNull();
});

test('an update deletes the secret keys for one-time passwords but keeps the PIN that protects them', async () => {
  await storage.set('activeItems', '{"BRANCH":{}}');
  await secureStore.set('otpSecretKey_BRANCH', 'seed');
  await secureStore.set('otpLoginPassword', '1234');
  await Migrations.resetOtpConfigsAfterUpdate();
  expect(await readAll(['otpSecretKey_BRANCH', 'otpLoginPassword'])).toEqual([null, '1234']);
  expect(await storage.get('activeItems')).toBeNull();
});

test('a new generator of one-time passwords survives the next start, even if the phone has failed to delete older ones', async () => {
  await storage.removeMany(FLAGS);
  await storage.set('activeItems', '{"BRANCH":{}}');
  jest.spyOn(storage, 'removeMany').mockRejectedValueOnce(new Error('The store is busy.'));
  await Migrations.run();
  await OtpUtils.addNewOtp('7', 'MODERN_FIRST_PASSWORD', 'Login', 6, 30_000, '31');
  await Migrations.run();
  expect(Object.keys(await OtpUtils.readOtpItems())).toEqual(['MODERN_FIRST_PASSWORD']);
  expect(await OtpUtils.getNewOtp('MODERN_FIRST_PASSWORD')).toMatch(/^\d{6}$/);
  await OtpUtils.resetAllOtpConfigs();
});

describe('what an iPhone has kept of a deleted app', () => {
  const KEPT = ['username', 'password', 'signupUserMobileInfo', 'otpLoginPassword', 'paidCommissions'];
  const TRACES = [
    ...['appVersion', 'permissions', 'loginMenuList', 'customerDigest', 'biometricLoginEnable'],
    ...FLAGS,
  ];
  const start = async () => {
    await Migrations.run();
    return (await readAll(KEPT)).map(Boolean);
  };
  const refuseOnce = () =>
    jest.spyOn(secureStore, 'remove').mockRejectedValueOnce(new Error('The store is busy.'));

  beforeEach(async () => {
    jest.replaceProperty(Platform, 'OS', 'ios');
    jest.mocked(credentials.remove).mockClear();
    await storage.removeMany(TRACES);
    for (const item of KEPT) await secureStore.set(item, 'kept');
  });

  test('is deleted before the login, except for paid commissions, even if the phone refuses at first', async () => {
    refuseOnce();
    await start();
    // While its login page is open, the app stores the permissions.
    await storage.set('permissions', '[]');
    expect(await start()).toEqual([false, false, false, false, true]);
    for (const app of [/mobileBank$/, /otp$/])
      expect(credentials.remove).toHaveBeenCalledWith(expect.stringMatching(app));
    await secureStore.set('otpLoginPassword', 'his own');
    expect(await start()).toEqual([false, false, false, true, true]);
  });

  test('is no longer deleted once somebody has used the app again', async () => {
    refuseOnce();
    await start();
    await secureStore.set('otpLoginPassword', 'his own');
    await storage.set('customerDigest', 'his');
    expect((await start())[3]).toBe(true);
  });

  test.each(TRACES)('stays if the app was only updated, so that "%s" is still stored', async (key) => {
    await storage.set(key, 'OK');
    expect((await start()).slice(2)).toEqual([true, true, true]);
    expect(credentials.remove).not.toHaveBeenCalled();
  });
});
