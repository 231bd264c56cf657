import type { SecureStore } from './secureStore';
import { vault } from './vault.web';

const name = (key: string): string => `secret/${key}`;

export const secureStore: SecureStore = {
  get: (key) => vault.get(name(key)),
  set: (key, value) => vault.set(name(key), value),
  remove: (key) => vault.remove(name(key)),
};

export const messageKeys = secureStore;
