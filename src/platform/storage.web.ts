import { buildConfig } from './buildConfig';
import type { Storage } from './storage';

/**
 * Several editions of the app (builds for different banks or layouts) share one address and so one storage. The prefix
 * keeps their values apart.
 */
const name = (key: string): string => `${buildConfig.EDITION}/${key}`;

export const storage: Storage = {
  get: async (key) => localStorage.getItem(name(key)),
  set: async (key, value) => localStorage.setItem(name(key), value),
  remove: async (key) => localStorage.removeItem(name(key)),
  getMany: async (keys) => keys.map((key) => localStorage.getItem(name(key))),
  async setMany(entries) {
    for (const [key, value] of entries) localStorage.setItem(name(key), value);
  },
  async removeMany(keys) {
    for (const key of keys) localStorage.removeItem(name(key));
  },
};
