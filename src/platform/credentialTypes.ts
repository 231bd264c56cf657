export type BiometryKind = 'face' | 'fingerprint';

export interface Credentials {
  readonly username: string;
  readonly password: string;
}

/** What the system's question says. */
interface BiometricPrompt {
  readonly title?: string;
  readonly cancel?: string;
}

export type CredentialsFailureReason =
  /** The enrolled faces or fingers have changed since the entry was written: it is lost for good. */
  | 'invalidated'
  /** The entry's key refuses its service: the entry is lost too. */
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

/** One user name and password for each server name, given out only after a look or a touch at the sensor. */
export interface CredentialStore {
  /** What the device's sensor reads; null without a sensor or with nothing enrolled. */
  getSensorKind(): Promise<BiometryKind | null>;
  /** Asks nobody. */
  has(server: string): Promise<boolean>;
  set(server: string, credentials: Credentials): Promise<void>;
  /** Asks for face or finger. Null when there is no entry; every other end is a `CredentialsFailure`. */
  get(server: string, prompt?: BiometricPrompt): Promise<Credentials | null>;
  remove(server: string): Promise<void>;
}
