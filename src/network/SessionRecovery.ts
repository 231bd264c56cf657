import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { Navigation } from '#/platform/navigation';
import { closeModal } from '#/utils/events/sheetEvents';
import { session } from './session';

/** For whom a request was sent, and from where. */
export interface Sender {
  readonly cookie?: string;
  readonly cif?: string;
  /** Sent from a sheet: a new login closes all sheets, and nobody is left to hear the answer. */
  readonly isOnSheet: boolean;
  /** Sent while the customer is asked to log in again, which takes its answer. */
  readonly isOfLogin: boolean;
}

interface Renewal {
  /** Whether a new session of the same customer stands. */
  readonly result: Promise<boolean>;
  readonly settle: (result: boolean | Promise<never>) => void;
}

/** Milliseconds after which the login page won't open any more: in a browser its code can be out of reach. */
const OPENING_TIMEOUT = 5000;

/** Sees to a new session when one has expired; what was interrupted waits here for its end. */
export class SessionRecovery {
  private renewal?: Renewal;
  /** Opens the login page again, unless it has opened by then. */
  private patience?: ReturnType<typeof setTimeout>;
  private isLoginAsked = false;
  private readonly listeners = new Set<() => void>();

  /** Whether the customer is being asked to log in again: nothing may cover that. */
  readonly isAskingForLogin = (): boolean => this.isLoginAsked;

  /** Tells of each change of `isAskingForLogin`. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  private askForLogin(isAsked: boolean): void {
    this.isLoginAsked = isAsked;
    for (const listener of this.listeners) listener();
  }

  getSender(): Sender {
    const { cookie, cif } = session;
    return { cookie, cif, isOnSheet: System.getInstance().appModal > 0, isOfLogin: this.isLoginAsked };
  }

  /** Whether the customer who has sent a request is still there: the next one must see none of the answer. */
  isPresent({ cif }: Sender): boolean {
    return cif === undefined || cif === session.cif;
  }

  /** Whether the customer needs no word about the expiry: he has left, or is asked to log in again. */
  isKnown(sender: Sender): boolean {
    // A second factor that comes too late is news, also to whoever logs in again.
    return !this.isPresent(sender) || (this.isLoginAsked && !this.isOfHalfLogin(sender));
  }

  private isOfHalfLogin({ cookie }: Sender): boolean {
    return session.stage === 'secondFactor' && cookie === session.cookie;
  }

  /** Settles when no login is under way any more. */
  async whenOver(): Promise<void> {
    await this.renewal?.result.catch(() => undefined);
  }

  /**
   * Sees to a new session, and gives true once it stands. Fails with the reason when there can't be one.
   * @param reopen asks the bank for a session before login.
   */
  renew(sender: Sender, reopen: () => Promise<void>): Promise<boolean> {
    if (!this.isPresent(sender)) return Promise.resolve(false);
    // The session that has expired was replaced meanwhile.
    if (!this.renewal && sender.cookie !== session.cookie) return Promise.resolve(true);
    // The login screens see to a second factor that comes too late.
    if (this.isOfHalfLogin(sender)) return Promise.resolve(false);
    const renewal = (this.renewal ??= this.start(reopen));
    return session.cif !== undefined && sender.isOnSheet ? Promise.resolve(false) : renewal.result;
  }

  /**
   * Called when the login page has closed. With a new session what was interrupted goes on; without one the page
   * opens again, whatever has closed it: beneath it lies what only the customer may see.
   */
  finish(): void {
    if (session.stage === 'expired' || session.stage === 'secondFactor') this.openLogin();
    else this.end(true);
  }

  /** For when there will be no new session, or nobody wants it. What waits for it fails with the reason, if given. */
  abandon(reason?: Error): void {
    this.end(reason && this.renewal ? Promise.reject(reason) : false);
  }

  private end(result: boolean | Promise<never>): void {
    const { renewal } = this;
    this.renewal = undefined;
    clearTimeout(this.patience);
    this.askForLogin(false);
    renewal?.settle(result);
  }

  private start(reopen: () => Promise<void>): Renewal {
    let settle: Renewal['settle'] = () => undefined;
    const result = new Promise<boolean>((resolve) => (settle = resolve));
    // A failure that nobody waits for must not crash the app.
    result.catch(() => undefined);
    const renewal = { result, settle };
    session.expire();
    if (session.stage === 'expired') this.openLogin();
    else {
      reopen().then(
        () => this.renewal === renewal && this.end(true),
        (error: unknown) => this.renewal === renewal && this.end(Promise.reject(error)),
      );
    }
    return renewal;
  }

  /**
   * Opens the login page again if it didn't come: a press on back ends the wait for its code, but nobody gets past
   * it.
   */
  private checkOpening(): void {
    const isOpen = Navigation.openScreens().some(({ name }) => name === ScreensName.loginModal);
    if (isOpen || !this.isLoginAsked) clearTimeout(this.patience);
    else this.openLogin();
  }

  private openLogin(): void {
    closeModal();
    this.askForLogin(true);
    clearTimeout(this.patience);
    this.patience = setTimeout(() => this.checkOpening(), OPENING_TIMEOUT);
    System.getInstance().screenScope?.navigateTo({
      screenName: ScreensName.loginModal,
      animation: 'fadeAndZoom',
      popGesture: false,
      callback: () => this.checkOpening(),
    });
  }
}

export const sessionRecovery = new SessionRecovery();
