import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import {
  AESEncryptionKey,
  AESSealedData,
  aesDecryptAsync,
  aesEncryptAsync,
  getRandomBytes,
} from 'expo-crypto';
import { base64ToBytes, bytesToBase64, bytesToUtf8, utf8ToBytes } from './digests';
import type { Envelope, KeyPair } from './keyAgreementTypes';
import { p256 } from './p256';
import { messageKeys } from './secureStore';

/**
 * Number of random bytes from which a private key is calculated. More than the key has, so that all keys are equally
 * likely.
 */
const SEED = 48;
const INFO = utf8ToBytes('mobile-bank/e2e/v1');

// Precomputing a large table pays only for hundreds of key pairs. The app makes one per session, so the table is kept
// minimal.
p256.Point.BASE.precompute(1, true);

async function createEnvelope(shared: Uint8Array): Promise<Envelope> {
  const key = await AESEncryptionKey.import(hkdf(sha256, shared, undefined, INFO, 32));
  return {
    seal: async (plain) => (await aesEncryptAsync(utf8ToBytes(plain), key)).combined('base64'),
    open: async (sealed) => bytesToUtf8(await aesDecryptAsync(AESSealedData.fromCombined(sealed), key)),
  };
}

export function toKeyPair(privateKey: Uint8Array): KeyPair {
  return {
    publicKey: bytesToBase64(p256.getPublicKey(privateKey, false)),
    // The first byte of the shared point only tells its format. The secret is the x coordinate behind it.
    agree: async (other) => createEnvelope(p256.getSharedSecret(privateKey, base64ToBytes(other)).slice(1)),
  };
}

const createPrivateKey = (): Uint8Array => p256.utils.randomSecretKey(getRandomBytes(SEED));

export const createKeyPair = async (): Promise<KeyPair> => toKeyPair(createPrivateKey());

/** Writes and reads key pairs that must outlive the app's process. */
export const keyPairs = {
  async get(name: string): Promise<KeyPair | undefined> {
    const stored = await messageKeys.get(name);
    return stored === null ? undefined : toKeyPair(base64ToBytes(stored));
  },
  async create(name: string): Promise<KeyPair> {
    const privateKey = createPrivateKey();
    await messageKeys.set(name, bytesToBase64(privateKey));
    return toKeyPair(privateKey);
  },
  remove: (name: string): Promise<void> => messageKeys.remove(name),
};
