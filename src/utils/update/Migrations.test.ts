import { credentials } from '#/platform/credentials';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { Migrations } from './Migrations';

jest.mock('#/platform/credentials', () => ({ credentials: { set: jest.fn() } }));
jest.mock('#/platform/notifications', () => ({ hideNotifications: async () => undefined }));
jest.mock('#/platform/secureStore');

const readAll = (keys: readonly string[]) => Promise.all(keys.map(secureStore.get));

test('the old biometric login moves once, as soon as the sensor takes it', async () => {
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

test('the old push token is forgotten even before the push service has started', async () => {
  await secureStore.set('currentFirebaseToken', JSON.stringify({ token: 'old', isSent: false }));
  await Migrations.migrationToCryptoPushNotification();
  expect(await secureStore.get('currentFirebaseToken')).toBeNull();
});

test('generators lose their secrets but keep their PIN', async () => {
  await storage.set('activeItems', '{"BRANCH":{}}');
  await secureStore.set('otpSecretKey_BRANCH', 'seed');
  await secureStore.set('otpLoginPassword', '1234');
  await Migrations.resetOtpConfigsAfterUpdate();
  expect(await readAll(['otpSecretKey_BRANCH', 'otpLoginPassword'])).toEqual([null, '1234']);
  expect(await storage.get('activeItems')).toBeNull();
});
