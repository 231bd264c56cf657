import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { secureStore } from '#/platform/secureStore';
import { KeyStoreUtils } from '../customer/KeyStoreUtils';
import { findPinProblem } from './findPinProblem';
import { setPassword } from './otpItems';

const mockItems = new Map<string, string>();
jest.mock('#/platform/secureStore', () => ({
  secureStore: {
    get: async (key: string) => mockItems.get(key) ?? null,
    set: async (key: string, value: string) => void mockItems.set(key, value),
    remove: async (key: string) => void mockItems.delete(key),
  },
}));

const WRONG = 'Wrong';
const guess = (pin = '0000') => findPinProblem(pin, WRONG);
const pass = (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000);

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate'] });
  await setPassword('1234');
});
afterEach(() => jest.useRealTimers());

test('each wrong PIN makes the wait longer, and the right one starts the count anew', async () => {
  for (let count = 0; count < 4; count++) expect(await guess()).toBe(WRONG);
  expect(await guess()).toMatch('30 seconds');
  // During the wait even the right PIN is refused, and trying doesn't make the wait longer.
  pass(20);
  expect(await guess('1234')).toMatch('10 seconds');
  pass(10);
  expect(await guess()).toMatch('60 seconds');
  pass(60);
  expect(await guess()).toMatch('2 minutes');
  for (let count = 0; count < 10; count++) {
    pass(3600);
    await guess();
  }
  expect(await guess()).toMatch('60 minutes');
  // Putting the clock back doesn't make the wait longer.
  pass(-86_400);
  expect(await guess()).toMatch('60 minutes');
  pass(86_400 + 3600);
  expect(await guess('1234')).toBeUndefined();
  expect(await guess()).toBe(WRONG);
});

test('a new PIN ends the wait', async () => {
  for (let count = 0; count < 6; count++) await guess();
  await setPassword('5678');
  expect(await guess('5678')).toBeUndefined();
});

test('a PIN that the phone can’t compare isn’t called wrong, and doesn’t count as a try', async () => {
  for (let count = 0; count < 4; count++) await guess();
  const read = jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('The safe is busy.'));
  for (let count = 0; count < 3; count++) expect(await guess('1234')).toBe(i18n.exceptions.general_error);
  read.mockRestore();
  expect(await guess('1234')).toBeUndefined();
});

test('a wrong PIN is called wrong even if the phone can’t store the try', async () => {
  const write = jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('The safe is full.'));
  expect(await guess()).toBe(WRONG);
  write.mockRestore();
});

test('no input is accepted if there is no PIN', async () => {
  await KeyStoreUtils.remove(AppConstants.KEY_STORE_ITEMS.OTP_LOGIN_PASSWORD);
  expect(await guess('')).toBe(WRONG);
});
