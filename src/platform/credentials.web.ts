import { type Credentials, CredentialsFailure, type CredentialStore } from './credentialTypes';
import { getDemoDevice } from './demoDevice';
import { vault } from './vault.web';

export * from './credentialTypes';

const name = (server: string): string => `credentials/${server}`;

/**
 * Browsers give pages no access to a fingerprint sensor. So the demo device (`demoDevice.ts`) says whether there is one
 * and how it answers.
 */
export const credentials: CredentialStore = {
  async getSensorKind() {
    const { sensor } = getDemoDevice().state;
    return sensor === 'none' ? null : sensor;
  },

  has: (server) => vault.has(name(server)),

  async set(server, entry) {
    if (getDemoDevice().state.sensor === 'none')
      throw new CredentialsFailure('failed', 'There is no sensor.');
    await vault.set(name(server), JSON.stringify(entry));
  },

  async get(server) {
    const stored = await vault.get(name(server));
    if (stored === null) return null;
    const { sensor, biometricAnswer } = getDemoDevice().state;
    if (sensor === 'none') throw new CredentialsFailure('failed', 'There is no sensor.');
    if (biometricAnswer !== 'ok') throw new CredentialsFailure(biometricAnswer);
    return JSON.parse(stored) as Credentials;
  },

  remove: (server) => vault.remove(name(server)),
};
