/** Each slot has keys of its own. */
export type KeySlot = 'mivo' | 'otp' | 'push';

/**
 * Keys agreed between the app and the bank: P-256, HKDF-SHA-256, AES-256-GCM. Public keys are uncompressed
 * points in Base64, cipher texts Base64 of nonce, cipher text and tag. The operations of one slot run in the
 * order of their calls. Without a slot they mean the transport's, "mivo".
 */
export interface KeyAgreement {
  encrypt(plain: string, slot?: KeySlot): Promise<string>;
  /** Fails on a text that was not made for this slot's present keys. */
  decrypt(sealed: string, slot?: KeySlot): Promise<string>;
  /** The app's public key; makes a key pair when the slot has none. */
  getPublicKey(slot?: KeySlot): Promise<string>;
  /** Does ahead what the first `encrypt` would take long for. */
  prepare(): Promise<void>;
  /** Whether a server's key is stored in the slot. */
  hasKey(slot: KeySlot): Promise<boolean>;
  /** Forgets both the server's key and the app's own pair. */
  destroyStoredKey(slot: KeySlot): Promise<void>;
  /** Replaces the bank's built-in key in this slot, for good. */
  storeServerPublicKey(slot: KeySlot, publicKey: string): Promise<void>;
  /** Ends the transport's key pair; the next operation makes another. */
  removeGeneratedKey(): Promise<void>;
}

/** What two public keys have agreed on. */
export interface Envelope {
  seal(plain: string): Promise<string>;
  open(sealed: string): Promise<string>;
}

export interface KeyPair {
  /** Uncompressed point, Base64. */
  readonly publicKey: string;
  agree(otherPublicKey: string): Promise<Envelope>;
}
