import { ConnectedApp } from '../../../demo-bank/connectApp';
import { System } from '#/app/System';
import { getPushToken, requestNotificationPermission } from '#/platform/notifications';
import { PushNotificationManager } from './PushNotificationManager';

let mockPhone = { token: 'phone-1', hear: (_token: string): void => undefined };
jest.mock('#/platform/notifications', () => ({
  requestNotificationPermission: jest.fn(async () => true),
  getPushToken: jest.fn(async () => mockPhone.token),
  dropPushToken: async () => void (mockPhone.token = 'phone-2'),
  onPushToken: (listener: (token: string) => void) => void (mockPhone.hear = listener),
  subscribeToTopic: async () => undefined,
}));

let app: ConnectedApp;
const tokensOf = async (username: string) =>
  (await app.control<Record<string, string[]>>('phones'))[username];

beforeEach(async () => {
  mockPhone = { ...mockPhone, token: 'phone-1' };
  app = await ConnectedApp.open();
  System.getInstance().mivoServerConfigs.pushNotification = { isActive: true };
});
afterEach(() => app.close());

test('a phone that changes hands tells its new owner alone', async () => {
  await app.logIn('reader');
  expect(await PushNotificationManager.requestPermission()).toBe(true);
  expect(await tokensOf('reader')).toEqual(['phone-1']);

  app.logOut();
  await app.logIn('many');
  expect(await PushNotificationManager.unregisterToken()).toBe(true);
  expect(await PushNotificationManager.renewToken()).toBe(true);
  expect(await tokensOf('reader')).toEqual(['phone-1']);
  expect(await tokensOf('many')).toEqual(['phone-2']);

  mockPhone.hear('phone-3');
  while (!(await tokensOf('many'))?.includes('phone-3'))
    await new Promise((resolve) => setTimeout(resolve, 5));
  expect(await PushNotificationManager.unregisterToken()).toBe(true);
  expect(await tokensOf('many')).not.toContain('phone-3');
});

test('whoever declines is asked for nothing more', async () => {
  jest.mocked(requestNotificationPermission).mockResolvedValueOnce(false);
  jest.mocked(getPushToken).mockClear();
  await app.logIn('reader');
  expect(await PushNotificationManager.requestPermission()).toBe(false);
  expect(getPushToken).not.toHaveBeenCalled();
});
