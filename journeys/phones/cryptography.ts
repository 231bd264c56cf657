import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';

const [NONCE, TAG] = [12, 16];
const CIPHER = 'aes-256-gcm';

class EncryptionKey {
  constructor(readonly secret: Uint8Array) {}

  static import = async (secret: Uint8Array): Promise<EncryptionKey> => new EncryptionKey(secret);
}

/** Nonce, cipher text and tag in one array, as on both kinds of phones. */
class SealedData {
  constructor(readonly bytes: Buffer) {}

  static fromCombined = (combined: string | Uint8Array): SealedData =>
    new SealedData(typeof combined === 'string' ? Buffer.from(combined, 'base64') : Buffer.from(combined));

  combined = async (encoding?: 'base64'): Promise<string | Uint8Array> =>
    encoding === 'base64' ? this.bytes.toString('base64') : new Uint8Array(this.bytes);
}

/** The native side of expo-crypto, built on Node's cryptography. */
export const createCryptography = () => ({
  ExpoCrypto: {
    getRandomValues: (target: Uint8Array): void => target.set(randomBytes(target.length)),
  },
  ExpoCryptoAES: {
    EncryptionKey,
    SealedData,
    async encryptAsync(plain: Uint8Array, { secret }: EncryptionKey): Promise<SealedData> {
      const nonce = randomBytes(NONCE);
      const cipher = createCipheriv(CIPHER, secret, nonce);
      return new SealedData(
        Buffer.concat([nonce, cipher.update(plain), cipher.final(), cipher.getAuthTag()]),
      );
    },
    async decryptAsync({ bytes }: SealedData, { secret }: EncryptionKey): Promise<Uint8Array> {
      const cipher = createDecipheriv(CIPHER, secret, bytes.subarray(0, NONCE));
      cipher.setAuthTag(bytes.subarray(-TAG));
      return new Uint8Array(Buffer.concat([cipher.update(bytes.subarray(NONCE, -TAG)), cipher.final()]));
    },
  },
});
