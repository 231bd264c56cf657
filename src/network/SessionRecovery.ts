import type { QueuedServiceCall } from '#/app/QueuedServiceCall';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { User } from '#/models/User';
import { rethrow } from '#/platform/rethrow';
import { closeModal } from '#/utils/sheetEvents';
import type { ServerResponse } from './ServerResponse';
import type { ServiceCallError } from './ServiceCallError';
import { SessionManager } from './SessionManager';

/** What the recovery knows of a call. */
export interface Call {
  /** How to run it again; a call without it is never replayed. */
  readonly entry?: QueuedServiceCall;
  /** The session and the customer that it was sent for. */
  readonly authKey?: string;
  readonly cif?: string;
  /** Sent right after a recovery, before the bank has shown that it takes the new session. */
  readonly isSecondTry: boolean;
}

/**
 * Stands for the result of an expired call whose replay takes its place. `recovery` fails when there will be
 * no replay.
 */
export class ReplacedByReplay {
  constructor(
    readonly recovery: Promise<unknown>,
    readonly error: ServiceCallError,
  ) {}
}

/** A sheet that has not opened by then never will. */
const OPENING_TIMEOUT = 5000;

/** Runs each call again: its own arguments, then its screen. */
export function replayCalls(entries: readonly QueuedServiceCall[]): void {
  for (const { scope, method, methodParams } of entries) {
    try {
      Reflect.apply(method, scope, [...methodParams, scope]);
    } catch (error) {
      // One broken screen must not keep the others waiting; the crash reporter still hears of it.
      rethrow(error);
    }
  }
}

export class SessionRecovery {
  /**
   * The queue of the recovery or re-login under way. Whoever empties `System.waitForLoginServices` puts another
   * list there, and thereby ends it.
   */
  private queue?: QueuedServiceCall[];
  private recovery: Promise<void> = Promise.resolve();
  /** When the re-login sheet was asked for, until it is open. */
  private openingSince?: number;
  private isNewSessionUntried = false;

  /** @param openSession asks the bank for the session before login; its expiry starts no recovery. */
  constructor(private readonly openSession: () => Promise<ServerResponse>) {}

  describe(entry: QueuedServiceCall | undefined): Call {
    const { authKey, cif } = User.getInstance();
    return { entry, authKey, cif, isSecondTry: this.isNewSessionUntried };
  }

  /** False for the answer to a customer who has left meanwhile: the next one must see none of it. */
  isOfPresentCustomer({ cif }: Call): boolean {
    return cif === undefined || cif === User.getInstance().cif;
  }

  /** The bank has answered a call otherwise than with an expiry, so its session lives. */
  noteAnswer({ authKey }: Call): void {
    if (authKey === User.getInstance().authKey) this.isNewSessionUntried = false;
  }

  /**
   * Sees to a new session. Returns when the caller is to hear of the expiry; otherwise throws what stands for
   * his result.
   */
  handleExpiry(call: Call, error: ServiceCallError): void {
    if (!this.isOfPresentCustomer(call)) return;
    const { entry, authKey, isSecondTry } = call;
    const isLogin = SessionManager.isLogin();
    if (this.isUnderWay()) {
      if (entry) this.queue?.push(entry);
    } else if (authKey !== User.getInstance().authKey) {
      // Late news of a session that has been replaced meanwhile.
      if (entry) replayCalls([entry]);
      if (entry && !isLogin) throw new ReplacedByReplay(Promise.resolve(), error);
      return;
    } else if (isSecondTry) {
      this.isNewSessionUntried = false;
      return;
    } else {
      this.start(entry, error);
    }
    if (entry && !isLogin) throw new ReplacedByReplay(this.recovery, error);
  }

  private isUnderWay(): boolean {
    const isStuck = this.openingSince !== undefined && Date.now() - this.openingSince > OPENING_TIMEOUT;
    return this.queue !== undefined && this.queue === System.getInstance().waitForLoginServices && !isStuck;
  }

  private start(entry: QueuedServiceCall | undefined, error: ServiceCallError): void {
    const system = System.getInstance();
    const queue = [...system.waitForLoginServices, ...(entry ? [entry] : [])];
    this.queue = queue;
    system.waitForLoginServices = queue;
    if (!SessionManager.isLogin()) {
      this.recovery = this.reopen(queue, error);
      // A call without an entry waits for nothing.
      this.recovery.catch(() => undefined);
    } else if (!SessionManager.isTemporary()) {
      this.openLogin();
    }
  }

  private async reopen(queue: QueuedServiceCall[], error: ServiceCallError): Promise<void> {
    const system = System.getInstance();
    try {
      const cookies = (await this.openSession()).headers['set-cookie'];
      // The customer may have logged in meanwhile: an anonymous session must not replace his.
      if (!SessionManager.isLogin()) {
        if (!cookies) throw error;
        await SessionManager.reset(cookies);
      }
      // Somebody has emptied the queue: nothing will be replayed.
      if (system.waitForLoginServices !== queue) throw error;
    } finally {
      if (system.waitForLoginServices === queue) system.waitForLoginServices = [];
    }
    this.isNewSessionUntried = queue.length > 0;
    replayCalls(queue);
  }

  private openLogin(): void {
    const system = System.getInstance();
    const sessionExpiredOnModal = system.appModal > 0;
    closeModal();
    this.openingSince = Date.now();
    system.screenScope?.navigateTo({
      screenName: ScreensName.loginModal,
      animation: 'fadeAndZoom',
      popGesture: false,
      passProps: { sessionExpiredOnModal },
      callback: () => (this.openingSince = undefined),
    });
  }
}
