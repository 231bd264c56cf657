import { ConnectedApp } from '../../../demo-bank/connectApp';
import { System } from '#/app/System';
import { User } from '#/models/User';
import {
  getPushToken,
  type PushMessage,
  requestNotificationPermission,
  showLocalNotification,
} from '#/platform/notifications';
import { readSilentMessage } from '#/platform/pushMessageTypes';
import { Services } from '#/network/Services';
import { PushNotificationManager } from './PushNotificationManager';
import { signatureRequests } from './signatureRequests';

let mockPhone = {
  token: 'phone-1',
  hear: (_token: string): void => undefined,
  receive: (_message: PushMessage): boolean => false,
};
jest.mock('#/platform/notifications', () => ({
  requestNotificationPermission: jest.fn(async () => true),
  getPushToken: jest.fn(async () => mockPhone.token),
  dropPushToken: async () => void (mockPhone.token = 'phone-2'),
  onPushToken: (listener: (token: string) => void) => void (mockPhone.hear = listener),
  subscribeToTopic: async () => undefined,
  onPushMessage: (takes: (message: PushMessage) => boolean) => void (mockPhone.receive = takes),
  onNotificationTap: () => undefined,
  takeLaunchNotification: async () => null,
  readNotifications: async () => [],
  hideNotifications: async () => undefined,
  showLocalNotification: jest.fn(async () => undefined),
}));

function giveName(token: string): void {
  mockPhone.token = token;
  mockPhone.hear(token);
}

const mockKeys = new Map<string, unknown>();
jest.mock('#/platform/vault.web', () => ({
  vault: {
    getKey: async (name: string) => mockKeys.get(name),
    setKey: async (name: string, key: unknown) => void mockKeys.set(name, key),
  },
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
  const formerOwner = User.getInstance().cif;

  app.logOut();
  await app.logIn('many');
  expect(await PushNotificationManager.unregisterToken()).toBe(true);
  expect(await PushNotificationManager.renewToken()).toBe(true);
  expect(await tokensOf('reader')).toEqual([]);
  expect(await tokensOf('many')).toEqual(['phone-2']);

  giveName('phone-3');
  while (!(await tokensOf('many'))?.includes('phone-3'))
    await new Promise((resolve) => setTimeout(resolve, 5));
  expect(await PushNotificationManager.unregisterToken()).toBe(true);
  expect(await tokensOf('many')).not.toContain('phone-3');

  app.logOut();
  await app.visit();
  const period = { fromDate: 0, toDate: Date.now(), length: 10, offset: 0 };
  await expect(Services.getPushNotificationReport({ cif: formerOwner, ...period })).rejects.toThrow(
    'operation_not_permitted_error',
  );
});

test('another name of the phone takes the place of the old one, also when the bank has forgotten that', async () => {
  await app.logIn('reader');
  await PushNotificationManager.requestPermission();
  const countRegistrations = async () =>
    (await app.control<{ url: string }[]>('log')).filter(({ url }) => url.endsWith('/registerToken')).length;
  const rename = async (token: string) => {
    giveName(token);
    while ((await tokensOf('reader'))?.[0] !== token) await new Promise((resolve) => setTimeout(resolve, 5));
  };
  await rename('phone-2');
  expect(await countRegistrations()).toBe(1);

  await Services.unregisterMobileBankToken({ token: 'phone-2' });
  await rename('phone-3');
  expect(await countRegistrations()).toBe(2);
  expect(await tokensOf('reader')).toEqual(['phone-3']);
  await PushNotificationManager.unregisterToken();
});

test('a request for a signature stays for its customer alone, until it is answered', async () => {
  const open = jest.fn();
  PushNotificationManager.init(open);
  const request = {
    title: 'Signature request',
    data: { eventType: 'MODERN_AUTHSERVER_REQUESTSIGN', transactionId: '7', rawData: 'x' },
  };
  const bring = async () => {
    open.mockClear();
    await PushNotificationManager.interactOnQuitState();
    return open.mock.calls;
  };
  await app.logIn('reader');
  await PushNotificationManager.requestPermission();
  await signatureRequests.keep(request);
  expect(await bring()).toEqual([[request, false]]);
  app.logOut();
  expect(await bring()).toEqual([[request, false]]);

  // At first the phone is registered for the other one still.
  await app.logIn('many');
  expect(await bring()).toEqual([]);
  await PushNotificationManager.unregisterToken();
  await PushNotificationManager.renewToken();
  await signatureRequests.keep(request);
  app.logOut();
  expect(await bring()).toEqual([]);

  await app.logIn('reader');
  await PushNotificationManager.renewToken();
  expect(await bring()).toEqual([[request, false]]);
  await signatureRequests.forget('7');
  expect(await bring()).toEqual([]);
  await PushNotificationManager.unregisterToken();
});

test('what the bank encrypts is shown to the customer as it was written', async () => {
  System.getInstance().mivoServerConfigs.pushNotification = { isActive: true, supportCryptography: true };
  PushNotificationManager.init(() => undefined);
  await app.logIn('reader');
  await PushNotificationManager.requestPermission();
  const message = { title: 'Card', body: 'Your card is ready.', data: {} };
  await app.control('push', { customer: 'reader', ...message });

  const arrived = readSilentMessage((await app.receivePush('phone-1')).data);
  expect(arrived.body).not.toContain('card');
  expect(mockPhone.receive(arrived)).toBe(true);
  while (!jest.mocked(showLocalNotification).mock.calls.length)
    await new Promise((resolve) => setTimeout(resolve, 5));
  expect(showLocalNotification).toHaveBeenCalledWith(message);
});

test('whoever declines is asked for nothing more', async () => {
  jest.mocked(requestNotificationPermission).mockResolvedValueOnce(false);
  jest.mocked(getPushToken).mockClear();
  await app.logIn('reader');
  expect(await PushNotificationManager.requestPermission()).toBe(false);
  expect(getPushToken).not.toHaveBeenCalled();
});
