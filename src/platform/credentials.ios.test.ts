import { isEnrolledAsync } from 'expo-local-authentication';
import * as Keychain from 'react-native-keychain';
import { credentials } from './credentials.ios';

jest.mock('expo-local-authentication', () => ({ isEnrolledAsync: jest.fn() }));
jest.mock('react-native-keychain', () => ({
  ...jest.requireActual<object>('react-native-keychain/src/enums'),
  getInternetCredentials: jest.fn(),
  getSupportedBiometryType: jest.fn(),
}));

test.each([
  ['E_AUTH_CANCELED', 'FaceID', true, 'cancelled'],
  ['E_AUTH_ERROR', 'FaceID', true, 'failed'],
  ['E_AUTH_ERROR', null, true, 'tooManyAttempts'],
  // The customer hasn't allowed the app to use Face ID.
  ['E_AUTH_ERROR', null, false, 'failed'],
] as const)(
  'an iPhone that refuses with %s, its sensor %s, enrolled %s',
  async (code, kind, isEnrolled, reason) => {
    jest.mocked(Keychain.getInternetCredentials).mockRejectedValue(Object.assign(new Error(code), { code }));
    jest.mocked(Keychain.getSupportedBiometryType).mockResolvedValue(kind as Keychain.BIOMETRY_TYPE | null);
    jest.mocked(isEnrolledAsync).mockResolvedValue(isEnrolled);
    await expect(credentials.get('bank')).rejects.toMatchObject({ reason });
  },
);
