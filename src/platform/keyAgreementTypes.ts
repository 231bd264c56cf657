/** A slot holds the keys for one purpose: requests to the bank ("mivo"), one-time passwords or push messages. */
export type KeySlot = 'mivo' | 'otp' | 'push';

/**
 * Keys agreed between the app and the bank: P-256, HKDF-SHA-256, AES-256-GCM. Public keys are uncompressed points in
 * Base64, cipher texts Base64 of nonce, cipher text and tag. The operations of one slot run in the order of their
 * calls. Without a slot they use "mivo", the keys for requests to the bank.
 */
export interface KeyAgreement {
  encrypt(plain: string, slot?: KeySlot): Promise<string>;
  /** Rejects if the text wasn't encrypted with this slot's current keys. */
  decrypt(sealed: string, slot?: KeySlot): Promise<string>;
  /** The app's public key in this slot. Creates a key pair if there is none. */
  getPublicKey(slot?: KeySlot): Promise<string>;
  /** Agrees with the bank on the key for requests in advance, so that the first `encrypt` is fast. */
  prepare(): Promise<void>;
  /** Whether a server's key is stored in the slot. */
  hasKey(slot: KeySlot): Promise<boolean>;
  /** Forgets both the server's key and the app's own pair. */
  destroyStoredKey(slot: KeySlot): Promise<void>;
  /** Replaces the bank's built-in key in this slot, for good. */
  storeServerPublicKey(slot: KeySlot, publicKey: string): Promise<void>;
  /** Deletes the app's key pair for requests to the bank. The next operation creates another. */
  removeGeneratedKey(): Promise<void>;
}

/** Encrypts and decrypts with the key that the app and the bank have agreed on. */
export interface Envelope {
  seal(plain: string): Promise<string>;
  open(sealed: string): Promise<string>;
}

export interface KeyPair {
  /** Uncompressed point in Base64. */
  readonly publicKey: string;
  agree(otherPublicKey: string): Promise<Envelope>;
}
