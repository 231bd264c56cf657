import { Navigation } from '#/platform/navigation';
import { DOUBLE_TAP } from '#/platform/doubleTap';

/** An open sheet, the same for its content and for whoever opened it. */
export class SheetHandle<Answer = void, Props extends object = object> {
  private slideOut?: () => void;
  private cameUp?: number;
  private tellAnswer: (answer?: Answer) => void = () => undefined;
  private tellGone: () => void = () => undefined;

  /** False from the moment in which it begins to close, whoever closed it. */
  isOpen = true;

  /** What it has ordered is on its way: the customer can't close it, only a new login can. */
  isHeld = false;

  /** Something binding is confirmed on it. */
  binds = false;

  /** What the content closed with; nothing when the customer or an expired session closed the sheet. */
  readonly answer = new Promise<Answer | undefined>((resolve) => (this.tellAnswer = resolve));

  /** Once the sheet has left the screen. */
  readonly gone = new Promise<void>((resolve) => (this.tellGone = resolve));

  constructor(
    readonly id: string,
    /** It came by itself. */
    readonly isUnasked = false,
  ) {}

  /** The first answer counts. */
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

  /** For the frame that draws the sheet: a sheet may be closed before it is there. */
  attach(slideOut: () => void): void {
    this.slideOut = slideOut;
    this.cameUp ??= performance.now();
    if (!this.isOpen) slideOut();
  }

  /** Touches of this moment were still meant for what was there before the sheet. */
  get isFresh(): boolean {
    return this.isOpen && (this.cameUp === undefined || performance.now() - this.cameUp < DOUBLE_TAP);
  }

  /** The same sheet for the second tap of a double tap, which hears that it closes but not the answer again. */
  share(): this {
    return Object.create(this, { answer: { value: this.answer.then(() => undefined) } }) as this;
  }

  /** For the frame, when nothing of the sheet is left. */
  end(): void {
    this.dismiss();
    this.tellGone();
  }
}

/** What a sheet's frame and its general parts need of it, whatever it answers. */
export type AnySheet = Pick<
  SheetHandle,
  'id' | 'isUnasked' | 'isOpen' | 'isHeld' | 'binds' | 'dismiss' | 'attach' | 'end'
>;
