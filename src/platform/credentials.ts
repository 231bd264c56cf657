import { askingOnce } from './askingOnce';
import { answeringInTime } from './answeringInTime';
import {
  type BiometryKind,
  CredentialsFailure,
  type CredentialsFailureReason,
  type CredentialStore,
} from './credentialTypes';
import { findNativeModule } from './nativeModule';

export * from './credentialTypes';

/** Native module in `modules/bank-phone`, only on Android. If reading fails, the error's `code` names the reason. */
interface CredentialModule {
  getSensorKind(): Promise<BiometryKind | null>;
  has(name: string): Promise<boolean>;
  set(name: string, text: string): Promise<void>;
  get(name: string, title: string | null, cancel: string | null): Promise<string | null>;
  remove(name: string): Promise<void>;
}

const reasons: readonly string[] = [
  'invalidated',
  'notAuthenticated',
  'tooManyAttempts',
  'cancelled',
] satisfies CredentialsFailureReason[];

const find = (): CredentialModule => {
  const module = findNativeModule<CredentialModule>('CredentialModule');
  if (!module) throw new CredentialsFailure('failed', 'This build keeps no credentials.');
  return module;
};

const store: CredentialStore = {
  getSensorKind: async () => find().getSensorKind(),

  has: async (server) => find().has(server),

  set: async (server, { username, password }) => find().set(server, JSON.stringify([username, password])),

  async get(server, { title = null, cancel = null } = {}) {
    try {
      const text = await find().get(server, title, cancel);
      if (text === null) return null;
      const [username, password] = JSON.parse(text) as [string, string];
      return { username, password };
    } catch (error) {
      const { message, code = '' } = error as Error & { code?: string };
      throw new CredentialsFailure(
        reasons.includes(code) ? (code as CredentialsFailureReason) : 'failed',
        message,
      );
    }
  },

  remove: async (server) => find().remove(server),
};

export const credentials = answeringInTime(askingOnce(store), 'get');
