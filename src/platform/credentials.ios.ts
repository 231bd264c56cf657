import { isEnrolledAsync } from 'expo-local-authentication';
import * as Keychain from 'react-native-keychain';
import { askingOnce } from './askingOnce';
import { answeringInTime } from './answeringInTime';
import { type BiometryKind, CredentialsFailure, type CredentialStore } from './credentialTypes';

export * from './credentialTypes';

const { BIOMETRY_TYPE, ERROR_CODE } = Keychain;

const kinds: Readonly<Partial<Record<Keychain.BIOMETRY_TYPE, BiometryKind>>> = {
  [BIOMETRY_TYPE.FACE_ID]: 'face',
  [BIOMETRY_TYPE.TOUCH_ID]: 'fingerprint',
};

const getSensorKind = async (): Promise<BiometryKind | null> => {
  const type = await Keychain.getSupportedBiometryType();
  return (type && kinds[type]) ?? null;
};

/**
 * The keychain has no error code for a locked sensor. It then reports no sensor at all, although a face or finger is
 * still enrolled.
 */
async function describe(error: unknown): Promise<CredentialsFailure> {
  const { message, code } = error as Error & { readonly code?: string };
  if (code === ERROR_CODE.AUTH_CANCELED) return new CredentialsFailure('cancelled', message);
  const isLocked =
    code === ERROR_CODE.AUTH_ERROR &&
    !(await getSensorKind()) &&
    (await isEnrolledAsync().catch(() => false));
  return new CredentialsFailure(isLocked ? 'tooManyAttempts' : 'failed', message);
}

/** The keychain itself deletes an entry when the enrolled faces or fingers change. */
const store: CredentialStore = {
  getSensorKind,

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
      throw await describe(error);
    }
  },

  async remove(server) {
    await Keychain.resetInternetCredentials({ server });
  },
};

export const credentials = answeringInTime(askingOnce(store), 'get');
