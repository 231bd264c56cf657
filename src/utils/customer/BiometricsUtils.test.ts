import { System } from '#/app/System';
import { CredentialsFailure, credentials } from '#/platform/credentials';
import { BiometricsUtils } from './BiometricsUtils';
import { CustomerInformationManager, type CustomerInformation } from './CustomerInformationManager';
import { setPushTokens } from '../push/pushTokens';
import { listenToTopics } from '../events/topicBus';

jest.mock('#/platform/secureStore');
jest.mock('#/platform/credentials');

const showError = jest.fn();
const deactivated = jest.fn();
const customer: CustomerInformation = { cif: '7', nationalCode: '1234567891', userType: 'BANK' };

let listener: ReturnType<typeof listenToTopics>;
beforeEach(async () => {
  jest.clearAllMocks();
  System.getInstance().screenScope = { showError } as never;
  listener = listenToTopics(['deactivate_change_stage'], deactivated);
  await BiometricsUtils.configBiometric();
  await BiometricsUtils.activateBiometric('sara', 'old');
  await BiometricsUtils.activateBiometric('x', 'x', 'otp');
});
afterEach(() => listener.remove());

test.each([
  ['invalidated', false, 1, 0],
  ['notAuthenticated', false, 1, 0],
  ['tooManyAttempts', true, 0, 1],
  ['cancelled', true, 0, 0],
] as const)(
  'credentials and messages after a check that ends as "%s"',
  async (reason, isKept, times, notices) => {
    jest.mocked(credentials.get).mockRejectedValueOnce(new CredentialsFailure(reason));
    await expect(BiometricsUtils.getBiometricData()).rejects.toMatchObject({ reason });
    expect(await BiometricsUtils.isBiometricActivate().catch(() => false)).toBe(isKept);
    expect(await BiometricsUtils.isBiometricActivate('otp')).toBe(true);
    expect(deactivated).toHaveBeenCalledTimes(times);
    expect(showError.mock.calls).toEqual(
      Array(notices).fill(['Fingerprint is temporarily disabled, please try again after a while.']),
    );
  },
);

test('without a sensor biometric login isn’t offered, and without stored credentials the check fails', async () => {
  jest.mocked(credentials.getSensorKind).mockResolvedValueOnce(null);
  expect(await BiometricsUtils.isEligibleLoginWithBiometric()).toBe(false);
  await BiometricsUtils.resetBiometric();
  await expect(BiometricsUtils.isEligibleLoginWithBiometric()).rejects.toThrow('no biometric activated');
});

test('the biometric login gets its customer’s new password and is erased for the next customer, and the phone is registered for his push messages', async () => {
  const calls: string[] = [];
  const note = (name: string) => async () => void calls.push(name);
  setPushTokens({ registerToken: note('register'), renewToken: note('renew') });
  const become = (details: Partial<CustomerInformation> = {}) =>
    CustomerInformationManager.setInfo([{ ...customer, ...details }], 'MOBILE_BANK');

  expect(await become()).toBe(true);
  await BiometricsUtils.resetBiometricIfUserDataChanged('7', 'sara', 'new');
  expect(await BiometricsUtils.getBiometricData()).toEqual({ username: 'sara', password: 'new' });
  await become({ nationalCode: '1' });
  expect((await CustomerInformationManager.getInfo()).MOBILE_BANK?.BANK?.nationalCode).toBe('1');
  await BiometricsUtils.resetBiometricIfUserDataChanged('8', 'omid', 'other');
  await expect(BiometricsUtils.isBiometricActivate()).rejects.toThrow();
  await become({ cif: '8' });
  // `setInfo` doesn't wait for the push service.
  await new Promise(setImmediate);
  expect(calls).toEqual(['register', 'register', 'renew']);
  expect(await CustomerInformationManager.getInfo()).toEqual({
    MOBILE_BANK: { BANK: { cif: '8', nationalCode: '1234567891' } },
  });
  setPushTokens(undefined);
});

test.each<[string, CustomerInformation[], string, string]>([
  ['nobody', [], 'OTP', 'customerInformation must by non empty array'],
  ['an unknown section', [customer], 'CARDS', 'Section is not valid :CARDS'],
  [
    'two customers',
    [customer, customer],
    'MOBILE_BANK',
    'For section MOBILE_BANK customerInformation length must be 1',
  ],
  [
    'a customer without a number',
    [{ ...customer, cif: '' }],
    'MOBILE_BANK',
    'CustomerInformation object is not valid',
  ],
  [
    'a customer of a branch',
    [{ ...customer, userType: 'BRANCH' }],
    'MOBILE_BANK',
    'For section MOBILE_BANK, userType must be BANK',
  ],
])('the device can’t be assigned to %s', async (_, list, section, message) => {
  await expect(CustomerInformationManager.setInfo(list, section)).rejects.toThrow(message);
});
