import { keyAgreement } from '#/platform/keyAgreement';

export const EncryptionMode = { MIVO: 'mivo', OTP: 'otp', PUSH: 'push' } as const;
export type EncryptionMode = (typeof EncryptionMode)[keyof typeof EncryptionMode];

const orNothing = <T>(result: Promise<T>): Promise<T | undefined> => result.catch(() => undefined);

/** End-to-end encryption. These functions never reject: if something goes wrong, they resolve to undefined or null. */
export const ECDHUtils = {
  encryptByECDH: (plain: string, mode?: EncryptionMode) => orNothing(keyAgreement.encrypt(plain, mode)),
  decryptByECDH: (sealed: string, mode?: EncryptionMode) => orNothing(keyAgreement.decrypt(sealed, mode)),
  getPublicKey: (mode?: EncryptionMode) => orNothing(keyAgreement.getPublicKey(mode)),
  prepare: () => orNothing(keyAgreement.prepare()),
  /** Whether the bank's key for push messages is stored. */
  isKestroSecretAvailable: () => keyAgreement.hasKey(EncryptionMode.PUSH).catch(() => null),
  destroyStoredKey: (mode: EncryptionMode) => orNothing(keyAgreement.destroyStoredKey(mode)),
  storeServerPublicKey: (mode: EncryptionMode, publicKey: string) =>
    orNothing(keyAgreement.storeServerPublicKey(mode, publicKey)),
  removeGeneratedKey: () => orNothing(keyAgreement.removeGeneratedKey()),
} as const;
