/** How a customer has logged in. A card isn't a login: it says who somebody is, but proves nothing. */
export interface Way {
  readonly kind: 'usernamePassword' | 'otp';
  readonly username: string;
  /** Which login was used, if the bank keeps several for one customer. */
  readonly channelKey?: string;
  /** The new user name, if the bank hasn't answered the request to change it. Either name may be valid. */
  readonly otherName?: string;
}

interface Login {
  readonly cookie: string;
  readonly way: Way;
  /** The customer's number. */
  readonly cif: string;
}

/** An unfinished login: the bank has accepted the credentials, and may ask for a second factor. */
type SecondFactor = Login & {
  readonly stage: 'secondFactor';
  /** The expired session that this login renews. */
  readonly before?: Login;
  readonly onLeft?: () => void;
};

type Session =
  | { readonly stage: 'anonymous'; readonly cookie?: string }
  /** A visitor who has said who he is, by card and national code or by mobile number, but hasn't logged in. */
  | { readonly stage: 'named'; readonly cookie: string }
  | SecondFactor
  | (Login & { readonly stage: 'customer' })
  /** The bank has ended the session. The app still knows the customer, and only he can log in again. */
  | (Login & { readonly stage: 'expired' });

interface Opening {
  /** The cookies of the new session; absent if the present session has become the customer's. */
  readonly cookies?: readonly string[];
  readonly way: Way;
  readonly cif: string | undefined;
  /** Called if the login ends before it is complete: the customer has left it, or another session has replaced it. */
  readonly onLeft?: () => void;
}

let current: Session = { stage: 'anonymous' };
let endAtBank: (cookie: string) => Promise<unknown> = async () => undefined;

const join = (cookies: readonly string[]): string => cookies.join(';');

const getLogin = (): Login | undefined => ('way' in current ? current : undefined);

/** The customer who uses the app. During a renewal, that is the customer of the expired session. */
const getCustomer = (): Login | undefined => (current.stage === 'secondFactor' ? current.before : getLogin());

/** Ends a session at the bank. A failure is ignored, and callers needn't wait. */
const endQuietly = (cookie: string): Promise<void> =>
  endAtBank(cookie).then(
    () => undefined,
    () => undefined,
  );

/**
 * Replaces the present session, and ends it at the bank too, unless it was anonymous or has the same cookie as the next
 * one.
 */
function replace(next: Session): Promise<void> {
  const former = current;
  current = next;
  const goesOn = former.stage === 'anonymous' || former.cookie === next.cookie;
  const told = goesOn ? Promise.resolve() : endQuietly(former.cookie);
  if (former.stage === 'secondFactor') former.onLeft?.();
  return told;
}

/** Who is logged in, and how. Only this object changes it. */
export const session = {
  get stage(): Session['stage'] {
    return current.stage;
  },
  get cookie(): string | undefined {
    return current.cookie;
  },
  get cif(): string | undefined {
    return getLogin()?.cif;
  },
  get way(): Way | undefined {
    return getLogin()?.way;
  },

  /**
   * Sets the function that ends sessions at the bank. This file can't import it, because the network code imports this
   * file.
   */
  setFarewell(end: typeof endAtBank): void {
    endAtBank = end;
  },

  /** Ends a session that an answer has opened but nobody will use. */
  dismiss(cookies: readonly string[] = []): void {
    if (cookies.length) void endQuietly(join(cookies));
  },

  /**
   * Takes over a new anonymous session, unless the session has been replaced since the request was sent. `former` is
   * the cookie at that time.
   */
  open(cookies: readonly string[], former: string | undefined): void {
    if (!session.isReplaced(former)) current = { stage: 'anonymous', cookie: join(cookies) };
  },

  isReplaced: (former: string | undefined): boolean => Boolean(current.cookie) && current.cookie !== former,

  /** Ends the session of a visitor. The bank may have logged a customer in to it without telling the app. */
  disown(): void {
    const { cookie } = current;
    if (!cookie || getCustomer()) return;
    current = { stage: 'anonymous' };
    void endQuietly(cookie);
  },

  /** Takes over the session of a visitor who has said who he is. False if a customer has logged in meanwhile. */
  name(cookies: readonly string[]): boolean {
    const cookie = join(cookies);
    if (getCustomer()) {
      void endQuietly(cookie);
      return false;
    }
    void replace({ stage: 'named', cookie });
    return true;
  },

  /**
   * Starts a login, whose second factor may still be missing. False if another customer's expired session is being
   * renewed; the new session is then ended.
   */
  begin({ cookies, way, cif, onLeft }: Opening): boolean {
    const cookie = cookies ? join(cookies) : (current.cookie ?? '');
    const before = getCustomer();
    // An answer without a customer number doesn't log anybody in.
    if (!cif || (before && before.cif !== cif)) {
      void endQuietly(cookie);
      return false;
    }
    void replace({ stage: 'secondFactor', cookie, way, cif, before, onLeft });
    return true;
  },

  /** Completes the login, once the customer has given everything that the bank asks for. */
  enter(): void {
    if (current.stage !== 'secondFactor') return;
    const { cookie, way, cif } = current;
    current = { stage: 'customer', cookie, way, cif };
  },

  /** Continues the same session with a new cookie. */
  refresh(cookies: readonly string[]): void {
    current = { ...current, cookie: join(cookies) };
  },

  expire(): void {
    if (current.stage === 'customer') current = { ...current, stage: 'expired' };
  },

  rename(username: string): void {
    if ('way' in current) current = { ...current, way: { ...current.way, username, otherName: undefined } };
  },

  /** Stores the user name that the customer may have now, if the bank hasn't answered whether it was changed. */
  mayBeRenamed(otherName: string): void {
    if ('way' in current) current = { ...current, way: { ...current.way, otherName } };
  },

  /**
   * Ends the session or unfinished login. `isRenewalOnly` is true if that login was to renew an expired session: the
   * app then still knows the customer, and he must log in again.
   */
  leave(): { readonly isRenewalOnly: boolean; readonly told: Promise<void> } {
    const before = current.stage === 'secondFactor' ? current.before : undefined;
    const told = replace(before ? { ...before, stage: 'expired' } : { stage: 'anonymous' });
    return { isRenewalOnly: before !== undefined, told };
  },
};
