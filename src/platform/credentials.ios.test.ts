import * as Keychain from 'react-native-keychain';
import { credentials } from './credentials.ios';

jest.mock('react-native-keychain', () => ({
  ...jest.requireActual<object>('react-native-keychain/src/enums'),
  getInternetCredentials: jest.fn(),
  getSupportedBiometryType: jest.fn(),
}));

test.each([
  ['E_AUTH_CANCELED', 'FaceID', 'cancelled'],
  ['E_AUTH_ERROR', 'FaceID', 'failed'],
  // It names no sensor while that is locked.
  ['E_AUTH_ERROR', null, 'tooManyAttempts'],
  ['E_INTERNAL_ERROR', null, 'failed'],
] as const)('an iPhone that refuses with %s, and reads %s now', async (code, sensor, reason) => {
  jest.mocked(Keychain.getInternetCredentials).mockRejectedValue(Object.assign(new Error(code), { code }));
  jest.mocked(Keychain.getSupportedBiometryType).mockResolvedValue(sensor as Keychain.BIOMETRY_TYPE | null);
  await expect(credentials.get('bank')).rejects.toMatchObject({ reason });
});
