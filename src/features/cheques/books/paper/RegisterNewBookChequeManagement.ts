import { ScreensName } from '#/app/ScreensName';
import { RegisterNewBook } from './RegisterNewBook';

/** Orders a paper cheque book like its base class, but then opens the choice of a deposit. */
export class RegisterNewBookChequeManagement extends RegisterNewBook {
  protected override readonly next = ScreensName.cheque.oldChequeManagement;
}
