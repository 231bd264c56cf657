const kept = new Map<string, string>();

/** Stands in for the phone's secure store in tests that call `jest.mock('#/platform/secureStore')`. */
export const secureStore = {
  get: async (key: string) => kept.get(key) ?? null,
  set: async (key: string, value: string) => void kept.set(key, value),
  remove: async (key: string) => void kept.delete(key),
};
export const messageKeys = secureStore;
