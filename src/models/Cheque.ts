import { SessionModel } from './SessionModel';

export class Cheque extends SessionModel {
  /** Serial numbers of cheque books in the customer's own order. */
  sortedCheque: readonly string[] = [];
}
