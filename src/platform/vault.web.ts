import { answeringInTime } from './answeringInTime';
import { buildConfig } from './buildConfig';

interface SealedRecord {
  readonly nonce: Uint8Array<ArrayBuffer>;
  readonly sealed: ArrayBuffer;
}

const KEYS = 'keys';
const RECORDS = 'records';
const VAULT_KEY = 'vault';

let database: Promise<IDBDatabase> | undefined;

function finish<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function open(): Promise<IDBDatabase> {
  database ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(`vault-${buildConfig.EDITION}`, 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore(KEYS);
      request.result.createObjectStore(RECORDS);
    };
    request.onsuccess = () => {
      // Closes the database when another tab wants to delete or upgrade it, since that tab would have to wait.
      request.result.onversionchange = () => {
        request.result.close();
        database = undefined;
      };
      resolve(request.result);
    };
    request.onerror = () => {
      database = undefined;
      reject(request.error);
    };
  });
  return database;
}

async function store(name: string, mode: IDBTransactionMode): Promise<IDBObjectStore> {
  return (await open()).transaction(name, mode).objectStore(name);
}

/** Resolves when the change is on disk, not only accepted. */
async function change(name: string, apply: (target: IDBObjectStore) => void): Promise<void> {
  const target = await store(name, 'readwrite');
  return new Promise((resolve, reject) => {
    target.transaction.oncomplete = () => resolve();
    target.transaction.onabort = () => reject(target.transaction.error);
    apply(target);
  });
}

async function vaultKey(): Promise<CryptoKey> {
  const known = await vault.getKey<CryptoKey>(VAULT_KEY);
  if (known) return known;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Another tab may have created its key meanwhile. The key that was stored first is used by both.
  await change(KEYS, (keys) => {
    const request = keys.getKey(VAULT_KEY);
    request.onsuccess = () => {
      if (request.result === undefined) keys.put(fresh, VAULT_KEY);
    };
  });
  return (await vault.getKey<CryptoKey>(VAULT_KEY)) ?? fresh;
}

/** Binds a record to its name, so that no record can be passed off as another. */
const seal = (name: string, nonce: Uint8Array<ArrayBuffer>): AesGcmParams => ({
  name: 'AES-GCM',
  iv: nonce,
  additionalData: new TextEncoder().encode(name),
});

/**
 * Stores secrets in the browser, encrypted with a key that the browser keeps and no script can read. Each edition has a
 * database of its own for keys and records.
 */
export const vault = answeringInTime({
  async get(name: string): Promise<string | null> {
    const record = await finish<SealedRecord | undefined>((await store(RECORDS, 'readonly')).get(name));
    if (!record) return null;
    const plain = await crypto.subtle.decrypt(seal(name, record.nonce), await vaultKey(), record.sealed);
    return new TextDecoder().decode(plain);
  },

  async set(name: string, value: string): Promise<void> {
    const nonce = crypto.getRandomValues(new Uint8Array(12));
    const sealed = await crypto.subtle.encrypt(
      seal(name, nonce),
      await vaultKey(),
      new TextEncoder().encode(value),
    );
    await change(RECORDS, (records) => records.put({ nonce, sealed } satisfies SealedRecord, name));
  },

  has: async (name: string): Promise<boolean> =>
    (await finish((await store(RECORDS, 'readonly')).count(name))) > 0,

  remove: (name: string): Promise<void> => change(RECORDS, (records) => records.delete(name)),

  /** Keys are stored as `CryptoKey` objects, so a key that isn't extractable stays so. */
  getKey: async <K extends CryptoKey | CryptoKeyPair>(name: string): Promise<K | undefined> =>
    finish<K | undefined>((await store(KEYS, 'readonly')).get(name)),

  setKey: (name: string, key: CryptoKey | CryptoKeyPair): Promise<void> =>
    change(KEYS, (keys) => keys.put(key, name)),

  removeKey: (name: string): Promise<void> => change(KEYS, (keys) => keys.delete(name)),
});
