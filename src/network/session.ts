/** How a customer has come in. A card is no way in: it names somebody and proves nothing. */
export interface Way {
  readonly kind: 'usernamePassword' | 'otp';
  readonly username: string;
  /** Which login it is, where the bank keeps several of one customer. */
  readonly channelKey?: string;
  /** The user name that the customer may have by now: the bank hasn't answered when he changed it. */
  readonly otherName?: string;
}

interface Login {
  readonly cookie: string;
  readonly way: Way;
  /** The customer's number. */
  readonly cif: string;
}

/** Half a login: the bank has taken the credentials, and may want more. */
type SecondFactor = Login & {
  readonly stage: 'secondFactor';
  /** The expired session that this login renews. */
  readonly before?: Login;
  readonly onLeft?: () => void;
};

type Session =
  | { readonly stage: 'anonymous'; readonly cookie?: string }
  /** A visitor who has said who he is: by his card and his national code, or by his mobile number. */
  | { readonly stage: 'named'; readonly cookie: string }
  | SecondFactor
  | (Login & { readonly stage: 'customer' })
  /** The bank has ended the session. Its customer is still known, and only he can go on. */
  | (Login & { readonly stage: 'expired' });

interface Opening {
  /** The new session's; absent when the bank has made the present session the customer's. */
  readonly cookies?: readonly string[];
  readonly way: Way;
  readonly cif: string | undefined;
  /** Called when the login ends before it is complete: left, or pushed aside by another session. */
  readonly onLeft?: () => void;
}

let current: Session = { stage: 'anonymous' };
let endAtBank: (cookie: string) => Promise<unknown> = async () => undefined;

const join = (cookies: readonly string[]): string => cookies.join(';');

const getLogin = (): Login | undefined => ('way' in current ? current : undefined);

/** The customer who holds the phone: during a renewal the one of the expired session. */
const getCustomer = (): Login | undefined => (current.stage === 'secondFactor' ? current.before : getLogin());

/** Ends a session at the bank. The outcome changes nothing here, and nobody has to wait for it. */
const endQuietly = (cookie: string): Promise<void> =>
  endAtBank(cookie).then(
    () => undefined,
    () => undefined,
  );

/** Puts another session in place of the present one, which ends at the bank too unless it was nobody's. */
function replace(next: Session): Promise<void> {
  const former = current;
  current = next;
  const goesOn = former.stage === 'anonymous' || former.cookie === next.cookie;
  const told = goesOn ? Promise.resolve() : endQuietly(former.cookie);
  if (former.stage === 'secondFactor') former.onLeft?.();
  return told;
}

/** Who is logged in, and how. Nothing else writes any of it. */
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

  /** Says how a session ends at the bank: this file can't import the way there, which builds on it. */
  setFarewell(end: typeof endAtBank): void {
    endAtBank = end;
  },

  /** Ends a session that came with an answer, and that nobody goes on with. */
  dismiss(cookies: readonly string[] = []): void {
    if (cookies.length) void endQuietly(join(cookies));
  },

  /** Takes a new session before login, unless another one has replaced `former` since it was asked for. */
  open(cookies: readonly string[], former: string | undefined): void {
    if (!session.isReplaced(former)) current = { stage: 'anonymous', cookie: join(cookies) };
  },

  isReplaced: (former: string | undefined): boolean => Boolean(current.cookie) && current.cookie !== former,

  /** Gives up a visitor's session, which the bank may have made a customer's without a word. */
  disown(): void {
    const { cookie } = current;
    if (!cookie || getCustomer()) return;
    current = { stage: 'anonymous' };
    void endQuietly(cookie);
  },

  /** Takes the session of a visitor who has said who he is; false when a customer has logged in meanwhile. */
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
   * Begins a login, whose second factor may still be missing. False when another customer's session is to be
   * renewed: then the new one is given up.
   */
  begin({ cookies, way, cif, onLeft }: Opening): boolean {
    const cookie = cookies ? join(cookies) : (current.cookie ?? '');
    const before = getCustomer();
    // An answer that names no customer proves nobody.
    if (!cif || (before && before.cif !== cif)) {
      void endQuietly(cookie);
      return false;
    }
    void replace({ stage: 'secondFactor', cookie, way, cif, before, onLeft });
    return true;
  },

  /** Completes the login: the customer has proven all that the bank wants. */
  enter(): void {
    if (current.stage !== 'secondFactor') return;
    const { cookie, way, cif } = current;
    current = { stage: 'customer', cookie, way, cif };
  },

  /** Goes on with the same session under another cookie. */
  refresh(cookies: readonly string[]): void {
    current = { ...current, cookie: join(cookies) };
  },

  expire(): void {
    if (current.stage === 'customer') current = { ...current, stage: 'expired' };
  },

  rename(username: string): void {
    if ('way' in current) current = { ...current, way: { ...current.way, username, otherName: undefined } };
  },

  /** Notes the user name that the customer may have by now: the bank hasn't said whether it was changed. */
  mayBeRenamed(otherName: string): void {
    if ('way' in current) current = { ...current, way: { ...current.way, otherName } };
  },

  /**
   * Gives up the session or the login that is open. Where that login was to renew an expired session,
   * `isRenewalOnly` is true: the customer is still known, and must log in again.
   */
  leave(): { readonly isRenewalOnly: boolean; readonly told: Promise<void> } {
    const before = current.stage === 'secondFactor' ? current.before : undefined;
    const told = replace(before ? { ...before, stage: 'expired' } : { stage: 'anonymous' });
    return { isRenewalOnly: before !== undefined, told };
  },
};
