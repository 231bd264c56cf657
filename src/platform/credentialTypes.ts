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
  /** Faces or fingers were enrolled or removed since the entry was written, which makes it unreadable for good. */
  | 'invalidated'
  /** The sensor accepted the customer, but the entry's key can't decrypt it: the entry is lost too. */
  | 'notAuthenticated'
  /** The sensor is locked for a while; the entry stays. */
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
  /** Whether there is an entry. Doesn't ask for face or finger. */
  has(server: string): Promise<boolean>;
  set(server: string, credentials: Credentials): Promise<void>;
  /** Asks for face or finger. Null when there is no entry; all other failures reject with a `CredentialsFailure`. */
  get(server: string, prompt?: BiometricPrompt): Promise<Credentials | null>;
  remove(server: string): Promise<void>;
}
