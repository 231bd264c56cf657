import { AppConstants } from '#/app/AppConstants';
import { credentials } from '#/platform/credentials';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { BiometricsUtils } from './BiometricsUtils';
import { getInfo } from './customerInformation';
import { needToShowBiometricStep } from './loginHelpers';
import { renewFingerLogin, takePhone } from './phoneOwner';

jest.mock('#/platform/credentials');
jest.mock('#/platform/secureStore');

jest.spyOn(GeneralUtils, 'appIsMobileBank').mockReturnValue(true);

const SARA = { cif: '7', nationalCode: '1234567891' };
const OMID = { cif: '8', nationalCode: '0084575948' };
const readFinger = () => BiometricsUtils.getBiometricData().catch(() => undefined);

test('what the device keeps goes when another customer comes, not at the first login', async () => {
  const logIn = async (customer: typeof SARA) => {
    const isOffered = await needToShowBiometricStep(customer.nationalCode, 'usernamePassword', false);
    await takePhone(customer);
    return [isOffered, await storage.get('cardItems')];
  };
  await storage.set('cardItems', '[]');
  expect(await logIn(SARA)).toEqual([true, '[]']);
  expect(await logIn(SARA)).toEqual([false, '[]']);
  // The bank has corrected his national code.
  await logIn({ ...SARA, nationalCode: '0499370899' });
  expect((await getInfo()).MOBILE_BANK?.BANK?.nationalCode).toBe('0499370899');
  expect(await storage.get('cardItems')).toBe('[]');
  jest.mocked(credentials.getSensorKind).mockRejectedValueOnce(new Error('The sensor is broken.'));
  expect(await logIn(OMID)).toEqual([false, null]);
});

test("the finger's login follows its owner's password, and nobody else's", async () => {
  await takePhone(SARA);
  await BiometricsUtils.activateBiometric('sara', 'old');
  await renewFingerLogin('his', { username: 'omid', ...OMID });
  expect(await readFinger()).toEqual({ username: 'sara', password: 'old' });
  await renewFingerLogin('new', { username: 'sara', ...SARA });
  expect(await readFinger()).toEqual({ username: 'sara', password: 'new' });
  await renewFingerLogin('newest', SARA);
  expect(await readFinger()).toEqual({ username: 'sara', password: 'new' });
  await takePhone(OMID, { username: 'omid', password: 'his' });
  expect(await readFinger()).toBeUndefined();
});

test('a finger that has just let its owner in goes on doing so, though the phone no longer knows him', async () => {
  const login = { username: 'sara', password: 'old' };
  const forgetOwner = () => secureStore.remove(AppConstants.KEY_STORE_ITEMS.CUSTOMER_INFORMATION);
  await takePhone(SARA);
  await BiometricsUtils.activateBiometric(login.username, login.password);
  await forgetOwner();
  await takePhone(SARA, { ...login, isBiometric: true });
  expect(await readFinger()).toEqual(login);
  await forgetOwner();
  await takePhone(OMID, { username: 'omid', password: 'his' });
  expect(await readFinger()).toBeUndefined();
});

test('who has come in by his face on another’s phone needn’t show it again to activate his generator', async () => {
  const name = AppConstants.KEY_STORE_ITEMS.LUMORA_AUTHENTICATION_TOKEN;
  await takePhone(SARA);
  await secureStore.set(name, 'proof');
  await takePhone(OMID);
  expect(await secureStore.get(name)).toBe('proof');
});

const NAME = AppConstants.KEY_STORE_ITEMS.CUSTOMER_INFORMATION;

test.each([
  ['has lost its owner’s name', () => void secureStore.remove(NAME)],
  [
    'doesn’t say whose it is',
    () => void jest.spyOn(secureStore, 'get').mockRejectedValueOnce(new Error('The store is closed.')),
  ],
])('what a phone keeps is not for the next customer when it %s', async (_, goWrong) => {
  await takePhone(SARA);
  await storage.set('favoriteBillItems', '[]');
  goWrong();
  await takePhone(OMID);
  expect(await storage.get('favoriteBillItems')).toBeNull();
});

test('what a customer saves is his, also on a phone that goes on calling itself another’s', async () => {
  const logIn = async (customer: typeof SARA) => {
    await takePhone(customer);
    return storage.get('favoriteBillItems');
  };
  await takePhone(SARA);
  const broken = jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('The store is full.'));
  await takePhone(OMID);
  await storage.set('favoriteBillItems', '[]');
  expect(await logIn(OMID)).toBe('[]');
  broken.mockRestore();
  expect((await getInfo()).MOBILE_BANK?.BANK?.cif).toBe(SARA.cif);
  expect(await logIn(SARA)).toBeNull();
});

test('what a phone has kept back from one customer goes with the next, also when its former owner returns', async () => {
  await takePhone(SARA);
  jest.spyOn(storage, 'removeMany').mockRejectedValueOnce(new Error('The store is busy.'));
  await expect(takePhone(OMID)).rejects.toThrow('busy');
  await storage.set('favoriteBillItems', '[]');
  await takePhone(SARA);
  expect(await storage.get('favoriteBillItems')).toBeNull();
});

describe('who makes the phone his generator before his first login there', () => {
  const choosePin = () => OtpUtils.setPassword('135790');
  const activate = ({ cif }: typeof SARA) =>
    OtpUtils.addNewOtp(cif, 'MODERN_FIRST_PASSWORD', undefined, 5, 30_000, '31323334');
  const seeEach = async () => {
    const pin = await secureStore.get(AppConstants.KEY_STORE_ITEMS.OTP_LOGIN_PASSWORD);
    return [pin, await OtpUtils.isModernOtpActive()];
  };

  test('keeps it, until the next owner comes', async () => {
    await takePhone(SARA);
    await choosePin();
    await activate(OMID);
    await takePhone(OMID);
    expect(await seeEach()).toEqual(['135790', true]);
    await takePhone(SARA);
    expect(await seeEach()).toEqual([null, false]);
  });

  test.each<[string, () => Promise<unknown>]>([
    ['whose generator has made room for his', () => activate(SARA)],
    [
      'whose things the phone has kept back',
      async () => {
        const remove = jest.spyOn(secureStore, 'remove').mockRejectedValue(new Error('The store is busy.'));
        await expect(takePhone(OMID)).rejects.toThrow('busy');
        remove.mockRestore();
      },
    ],
  ])('doesn’t keep it behind the PIN of a former owner %s', async (_, before) => {
    await takePhone(SARA);
    await choosePin();
    await before();
    await activate(OMID);
    await takePhone(OMID);
    expect(await seeEach()).toEqual([null, false]);
  });
});
