import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';
import { answeringInTime } from './answeringInTime';

/** Stores secret texts. They can be read only on this device and only while it is unlocked. */
export interface SecureStore {
  /** Null when nothing is stored. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

function createStore(keychainAccessible: number): SecureStore {
  const options = { keychainAccessible };
  return answeringInTime<SecureStore>({
    get: (key) => getItemAsync(key, options),
    set: (key, value) => setItemAsync(key, value, options),
    remove: (key) => deleteItemAsync(key, options),
  });
}

export const secureStore = createStore(WHEN_UNLOCKED_THIS_DEVICE_ONLY);

/**
 * For the keys of push messages. Messages also arrive while the phone is locked, so these keys can be read as soon as
 * it has been unlocked once since its start.
 */
export const messageKeys = createStore(AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY);
