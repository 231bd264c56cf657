import AsyncStorage from '@react-native-async-storage/async-storage';
import { answeringInTime } from './answeringInTime';

/** Stores texts that outlive the app's process. Secrets belong in `secureStore`. */
export interface Storage {
  /** Null when nothing is stored. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Reads several values at once, in the order of the keys. */
  getMany(keys: readonly string[]): Promise<(string | null)[]>;
  setMany(entries: readonly (readonly [key: string, value: string])[]): Promise<void>;
  removeMany(keys: readonly string[]): Promise<void>;
}

export const storage: Storage = answeringInTime<Storage>({
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  async getMany(keys) {
    const found = new Map(await AsyncStorage.multiGet(keys));
    return keys.map((key) => found.get(key) ?? null);
  },
  setMany: (entries) => AsyncStorage.multiSet(entries.map(([key, value]) => [key, value])),
  removeMany: (keys) => AsyncStorage.multiRemove(keys),
});
