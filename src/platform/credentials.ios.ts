import * as Keychain from 'react-native-keychain';
import { askingOnce } from './askingOnce';
import { answeringInTime } from './answeringInTime';
import {
  type BiometryKind,
  CredentialsFailure,
  type CredentialsFailureReason,
  type CredentialStore,
} from './credentialTypes';

export * from './credentialTypes';

const { BIOMETRY_TYPE, ERROR_CODE } = Keychain;

const kinds: Readonly<Partial<Record<Keychain.BIOMETRY_TYPE, BiometryKind>>> = {
  [BIOMETRY_TYPE.FACE_ID]: 'face',
  [BIOMETRY_TYPE.TOUCH_ID]: 'fingerprint',
};

const reasons: Readonly<Record<string, CredentialsFailureReason>> = {
  [ERROR_CODE.BIOMETRIC_LOCKOUT]: 'tooManyAttempts',
  [ERROR_CODE.AUTH_CANCELED]: 'cancelled',
};

/** The keychain forgets an entry by itself once other faces or fingers are enrolled. */
const store: CredentialStore = {
  async getSensorKind() {
    const type = await Keychain.getSupportedBiometryType();
    return (type && kinds[type]) ?? null;
  },

  has: (server) => Keychain.hasInternetCredentials({ server }),

  async set(server, { username, password }) {
    const stored = await Keychain.setInternetCredentials(server, username, password, {
      accessControl: Keychain.ACCESS_CONTROL.BIOMETRY_CURRENT_SET,
      accessible: Keychain.ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
    });
    if (!stored) throw new CredentialsFailure('failed', 'The credentials were not stored.');
  },

  async get(server, prompt) {
    try {
      const found = await Keychain.getInternetCredentials(server, { authenticationPrompt: prompt });
      return found ? { username: found.username, password: found.password } : null;
    } catch (error) {
      const { message, code = '' } = error as Error & { code?: string };
      throw new CredentialsFailure(reasons[code] ?? 'failed', message);
    }
  },

  async remove(server) {
    await Keychain.resetInternetCredentials({ server });
  },
};

export const credentials = answeringInTime(askingOnce(store), 'get');
