/** Whether the bank's configuration has been loaded. After a failed request the state is `NULL` again. */
export enum ReadyState {
  NULL = 0,
  WAITING = 1,
  OK = 2,
}

interface CredentialRules {
  usernameMinLength: number;
  usernameMaxLength: number;
  usernameRegex: string;
  passwordMinLength: number;
  passwordMaxLength: number;
  passwordRegex: string;
}

export class AppConfig {
  private static instance?: AppConfig;

  private readyState = ReadyState.NULL;
  private everReady = false;

  usernameAndPasswordConstraints: CredentialRules = {
    usernameMinLength: 5,
    usernameMaxLength: 30,
    usernameRegex: '^[0-9A-Za-z][0-9A-Za-z._-]*$',
    passwordMinLength: 8,
    passwordMaxLength: 50,
    passwordRegex: /^[a-zA-Z0-9!#$%&,()*+\-./:;<=>?@[\]^_{}~`|]*$/.source,
  };
  /** The certificate types that each signing service accepts. */
  certificateAuthorityMap?: Readonly<Record<string, readonly string[]>>;

  static getInstance(): AppConfig {
    return (AppConfig.instance ??= new AppConfig());
  }

  get configsIsReady(): ReadyState {
    return this.readyState;
  }

  set configsIsReady(state: ReadyState) {
    this.readyState = state;
    if (state === ReadyState.OK) this.everReady = true;
  }

  get configsOnceReceived(): boolean {
    return this.everReady;
  }
}
