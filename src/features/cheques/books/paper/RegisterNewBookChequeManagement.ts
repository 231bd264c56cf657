import { ScreensName } from '#/app/ScreensName';
import { RegisterNewBook } from './RegisterNewBook';

/** The same order, after which the customer chooses a deposit. */
export class RegisterNewBookChequeManagement extends RegisterNewBook {
  protected override readonly next = ScreensName.cheque.oldChequeManagement;
}
