import { base64ToBytes, bytesToBase64 } from './digests';
import type { Envelope, KeyPair } from './keyAgreementTypes';
import { vault } from './vault.web';

const CURVE = { name: 'ECDH', namedCurve: 'P-256' } as const;
const NONCE = 12;
const INFO = new TextEncoder().encode('mobile-bank/e2e/v1');

async function createEnvelope(shared: ArrayBuffer): Promise<Envelope> {
  const material = await crypto.subtle.importKey('raw', shared, 'HKDF', false, ['deriveKey']);
  const key = await crypto.subtle.deriveKey(
    { name: 'HKDF', hash: 'SHA-256', salt: new Uint8Array(), info: INFO },
    material,
    { name: 'AES-GCM', length: 256 },
    false,
    ['encrypt', 'decrypt'],
  );
  return {
    async seal(plain) {
      const nonce = crypto.getRandomValues(new Uint8Array(NONCE));
      const text = new TextEncoder().encode(plain);
      const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv: nonce }, key, text);
      const bytes = new Uint8Array(NONCE + sealed.byteLength);
      bytes.set(nonce);
      bytes.set(new Uint8Array(sealed), NONCE);
      return bytesToBase64(bytes);
    },
    async open(sealed) {
      const bytes = base64ToBytes(sealed);
      const iv = bytes.subarray(0, NONCE);
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes.subarray(NONCE));
      return new TextDecoder().decode(plain);
    },
  };
}

export async function toKeyPair({ publicKey, privateKey }: CryptoKeyPair): Promise<KeyPair> {
  return {
    publicKey: bytesToBase64(new Uint8Array(await crypto.subtle.exportKey('raw', publicKey))),
    async agree(other) {
      const otherKey = await crypto.subtle.importKey('raw', base64ToBytes(other), CURVE, false, []);
      return createEnvelope(
        await crypto.subtle.deriveBits({ name: 'ECDH', public: otherKey }, privateKey, 256),
      );
    },
  };
}

/** Not extractable: even the app can't read the private key. */
const generate = (): Promise<CryptoKeyPair> => crypto.subtle.generateKey(CURVE, false, ['deriveBits']);

export const createKeyPair = async (): Promise<KeyPair> => toKeyPair(await generate());

export const keyPairs = {
  async get(name: string): Promise<KeyPair | undefined> {
    const stored = await vault.getKey<CryptoKeyPair>(name);
    return stored && toKeyPair(stored);
  },
  async create(name: string): Promise<KeyPair> {
    const pair = await generate();
    await vault.setKey(name, pair);
    return toKeyPair(pair);
  },
  remove: (name: string): Promise<void> => vault.removeKey(name),
};
