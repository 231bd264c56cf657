import { buildConfig } from './buildConfig';
import type { Envelope, KeyAgreement, KeyPair, KeySlot } from './keyAgreementTypes';
import { messageKeys } from './secureStore';

export type { KeyAgreement, KeySlot };

/** The code for elliptic curves is only loaded with the first request that needs it. */
const loadCryptography = () => import('./cryptography');

const SERVER_KEY = 'serverPublicKey_';
const KEY_PAIR = 'keyPair_';

/**
 * The keys for push messages are stored, since such messages also arrive after a restart. All other keys stay in
 * memory.
 */
const isKept = (slot: KeySlot): boolean => slot === 'push';

class Slot {
  private last: Promise<unknown> = Promise.resolve();
  private keyPair?: KeyPair;
  private envelope?: Envelope;
  private serverKey?: string | null;

  constructor(private readonly name: KeySlot) {}

  /** Runs an operation once the slot's earlier ones have finished or failed. */
  run<T>(operation: (slot: this) => Promise<T>): Promise<T> {
    const result = this.last.then(() => operation(this));
    this.last = result.catch(() => undefined);
    return result;
  }

  async getKeyPair(): Promise<KeyPair> {
    if (this.keyPair) return this.keyPair;
    const { createKeyPair, keyPairs } = await loadCryptography();
    const name = KEY_PAIR + this.name;
    this.keyPair = isKept(this.name)
      ? ((await keyPairs.get(name)) ?? (await keyPairs.create(name)))
      : await createKeyPair();
    return this.keyPair;
  }

  async getEnvelope(): Promise<Envelope> {
    if (this.envelope) return this.envelope;
    const serverKey = (await this.getServerKey()) ?? buildConfig.SERVER_PUBLIC_KEY;
    if (!serverKey) throw new Error('This build has no public key of the bank.');
    this.envelope = await (await this.getKeyPair()).agree(serverKey);
    return this.envelope;
  }

  async getServerKey(): Promise<string | null> {
    this.serverKey ??= isKept(this.name) ? await messageKeys.get(SERVER_KEY + this.name) : null;
    return this.serverKey;
  }

  async setServerKey(publicKey: string): Promise<void> {
    if (isKept(this.name)) await messageKeys.set(SERVER_KEY + this.name, publicKey);
    this.serverKey = publicKey;
    this.envelope = undefined;
  }

  forgetKeyPair(): void {
    this.keyPair = undefined;
    this.envelope = undefined;
  }

  async destroy(): Promise<void> {
    this.forgetKeyPair();
    this.serverKey = null;
    if (!isKept(this.name)) return;
    const { keyPairs } = await loadCryptography();
    await Promise.all([messageKeys.remove(SERVER_KEY + this.name), keyPairs.remove(KEY_PAIR + this.name)]);
  }
}

const slots: Readonly<Record<KeySlot, Slot>> = {
  mivo: new Slot('mivo'),
  otp: new Slot('otp'),
  push: new Slot('push'),
};

export const keyAgreement: KeyAgreement = {
  encrypt: (plain, slot = 'mivo') => slots[slot].run(async (keys) => (await keys.getEnvelope()).seal(plain)),
  decrypt: (sealed, slot = 'mivo') =>
    slots[slot].run(async (keys) => (await keys.getEnvelope()).open(sealed)),
  getPublicKey: (slot = 'mivo') => slots[slot].run(async (keys) => (await keys.getKeyPair()).publicKey),
  prepare: () => slots.mivo.run(async (keys) => void (await keys.getEnvelope())),
  hasKey: (slot) => slots[slot].run(async (keys) => (await keys.getServerKey()) !== null),
  destroyStoredKey: (slot) => slots[slot].run((keys) => keys.destroy()),
  storeServerPublicKey: (slot, publicKey) => slots[slot].run((keys) => keys.setServerKey(publicKey)),
  removeGeneratedKey: () => slots.mivo.run(async (keys) => keys.forgetKeyPair()),
};
