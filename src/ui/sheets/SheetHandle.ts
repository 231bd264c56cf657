import { Navigation } from '#/platform/navigation';

/** Controls an open sheet. Its content and whoever opened it share the same handle. */
export class SheetHandle<Answer = void, Props extends object = object> {
  private slideOut?: () => void;
  private tellAnswer: (answer?: Answer) => void = () => undefined;
  private tellGone: () => void = () => undefined;

  /** False as soon as the sheet begins to close, whoever closed it. */
  isOpen = true;

  /**
   * True while an order from this sheet, such as a payment, is being sent. The customer can't close the sheet
   * meanwhile; only a new login can.
   */
  isHeld = false;

  /** True if the customer confirms something binding on this sheet. */
  binds = false;

  /**
   * Resolves to what the content passed to `close`, or to undefined if the customer or an expired session closed the
   * sheet.
   */
  readonly answer = new Promise<Answer | undefined>((resolve) => (this.tellAnswer = resolve));

  /** Resolves when the sheet has left the screen. */
  readonly gone = new Promise<void>((resolve) => (this.tellGone = resolve));

  constructor(
    readonly id: string,
    /** The customer hasn't asked for the sheet, as with a push message. */
    readonly isUnasked = false,
  ) {}

  /** If called more than once, only the first answer counts. */
  readonly close = (answer?: Answer): void => {
    this.tellAnswer(answer);
    this.dismiss();
  };

  /** Closes without an answer. */
  readonly dismiss = (): void => {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.tellAnswer();
    this.slideOut?.();
  };

  /** Hands the content new properties while it is open. */
  readonly update = (props: Partial<Props>): void => Navigation.updateProps(this.id, props);

  /** Called by the sheet's frame when it is mounted. The sheet may have been closed before that. */
  attach(slideOut: () => void): void {
    this.slideOut = slideOut;
    if (!this.isOpen) slideOut();
  }

  /** Called by the sheet's frame when it is unmounted. */
  end(): void {
    this.dismiss();
    this.tellGone();
  }
}

/** The handle as the sheet's frame and buttons need it, whatever the type of the answer. */
export type AnySheet = Pick<
  SheetHandle,
  'id' | 'isUnasked' | 'isOpen' | 'isHeld' | 'binds' | 'dismiss' | 'attach' | 'end'
>;
