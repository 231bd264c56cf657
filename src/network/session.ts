/** How a customer has come in. A card is no way in: it names somebody and proves nothing. */
export interface Way {
  readonly kind: 'usernamePassword' | 'otp';
  readonly username: string;
  /** Where the bank keeps several logins of one customer. */
  readonly channelKey?: string;
  /** What he may be called by now: the bank hasn't answered when he changed his name. */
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
  /** What is being renewed. */
  readonly before?: Login;
  readonly onLeft?: () => void;
};

type Session =
  | { readonly stage: 'anonymous'; readonly cookie?: string }
  /** A visitor who has said who he is: by his card and his national code, or by his mobile number. */
  | { readonly stage: 'named'; readonly cookie: string }
  | SecondFactor
  | (Login & { readonly stage: 'customer' })
  /** Over at the bank. Its customer is still known, and only he can go on. */
  | (Login & { readonly stage: 'expired' });

interface Opening {
  /** Absent when the bank has made the present session his. */
  readonly cookies?: readonly string[];
  readonly way: Way;
  readonly cif: string | undefined;
  /** The login is over before it was complete: left, or pushed aside by another session. */
  readonly onLeft?: () => void;
}

let current: Session = { stage: 'anonymous' };
let endAtBank: (cookie: string) => Promise<unknown> = async () => undefined;

const join = (cookies: readonly string[]): string => cookies.join(';');

const getLogin = (): Login | undefined => ('way' in current ? current : undefined);

/** Who is in front of the phone, whatever half a login says. */
const getCustomer = (): Login | undefined => (current.stage === 'secondFactor' ? current.before : getLogin());

/** The outcome changes nothing here, and nobody has to wait for it. */
const endQuietly = (cookie: string): Promise<void> =>
  endAtBank(cookie).then(
    () => undefined,
    () => undefined,
  );

/** What is given up ends at the bank too, unless it was nobody's. */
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

  /** The way to the bank lies above this home, and names itself to it. */
  setFarewell(end: typeof endAtBank): void {
    endAtBank = end;
  },

  /** For an answer whose session nobody goes on with. */
  dismiss(cookies: readonly string[] = []): void {
    if (cookies.length) void endQuietly(join(cookies));
  },

  /** Another one before login, unless somebody has opened his own since it was asked for with `former`. */
  open(cookies: readonly string[], former: string | undefined): void {
    if (!session.isReplaced(former)) current = { stage: 'anonymous', cookie: join(cookies) };
  },

  isReplaced: (former: string | undefined): boolean => Boolean(current.cookie) && current.cookie !== former,

  /** The bank may have made a visitor's session a customer's without a word. Nobody goes on with it. */
  disown(): void {
    const { cookie } = current;
    if (!cookie || getCustomer()) return;
    current = { stage: 'anonymous' };
    void endQuietly(cookie);
  },

  /** False when a customer has logged in meanwhile: what came late is given up. */
  name(cookies: readonly string[]): boolean {
    const cookie = join(cookies);
    if (getCustomer()) {
      void endQuietly(cookie);
      return false;
    }
    void replace({ stage: 'named', cookie });
    return true;
  },

  /** False when it isn't the customer whose session is to be renewed: then the new one is given up. */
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

  /** The customer has proven all that the bank wants. */
  enter(): void {
    if (current.stage !== 'secondFactor') return;
    const { cookie, way, cif } = current;
    current = { stage: 'customer', cookie, way, cif };
  },

  /** The same session goes on under another cookie. */
  refresh(cookies: readonly string[]): void {
    current = { ...current, cookie: join(cookies) };
  },

  expire(): void {
    if (current.stage === 'customer') current = { ...current, stage: 'expired' };
  },

  rename(username: string): void {
    if ('way' in current) current = { ...current, way: { ...current.way, username, otherName: undefined } };
  },

  /** Nobody knows whether he has been renamed. */
  mayBeRenamed(otherName: string): void {
    if ('way' in current) current = { ...current, way: { ...current.way, otherName } };
  },

  /**
   * Gives up what is open. A renewal leaves the customer as he was: then there is still one to log in, and the
   * answer is true.
   */
  leave(): { readonly isRenewalOnly: boolean; readonly told: Promise<void> } {
    const before = current.stage === 'secondFactor' ? current.before : undefined;
    const told = replace(before ? { ...before, stage: 'expired' } : { stage: 'anonymous' });
    return { isRenewalOnly: before !== undefined, told };
  },
};
