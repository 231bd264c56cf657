export type BiometryKind = 'face' | 'fingerprint';

export interface Credentials {
  readonly username: string;
  readonly password: string;
}

/** The texts of the system's dialog that asks for face or finger. */
interface BiometricPrompt {
  readonly title?: string;
  readonly cancel?: string;
}

export type CredentialsFailureReason =
  /**
   * Faces or fingers were enrolled or removed on the phone since the password was stored. It can never be read again.
   */
  | 'invalidated'
  /** The sensor accepted the customer, but the stored password can't be decrypted. It is lost too. */
  | 'notAuthenticated'
  /** The sensor is locked for a while after too many attempts. The stored password is kept. */
  | 'tooManyAttempts'
  | 'cancelled'
  | 'failed';

export class CredentialsFailure extends Error {
  override readonly name = 'CredentialsFailure';

  constructor(
    readonly reason: CredentialsFailureReason,
    message: string = reason,
  ) {
    super(message);
  }
}

/**
 * Stores one user name and password for each server name. They can be read only after the sensor has accepted a face or
 * a finger.
 */
export interface CredentialStore {
  /** Face or fingerprint; null if the device has no sensor or nothing is enrolled. */
  getSensorKind(): Promise<BiometryKind | null>;
  /** Whether a password is stored for this server. Doesn't ask for face or finger. */
  has(server: string): Promise<boolean>;
  set(server: string, credentials: Credentials): Promise<void>;
  /**
   * Asks for face or finger. Null when no password is stored for this server; all other failures reject with a
   * `CredentialsFailure`.
   */
  get(server: string, prompt?: BiometricPrompt): Promise<Credentials | null>;
  remove(server: string): Promise<void>;
}
