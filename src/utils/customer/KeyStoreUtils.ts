import { secureStore } from '#/platform/secureStore';

/** Keeps secret texts on the device. */
export const KeyStoreUtils = {
  set: (key: string, value: string): Promise<void> => secureStore.set(key, value),

  /** Fails when there is no such item. */
  async get(key: string): Promise<string> {
    const value = await secureStore.get(key);
    if (value === null) throw new Error(`The device keeps no "${key}".`);
    return value;
  },

  remove: (key: string): Promise<void> => secureStore.remove(key),
} as const;
