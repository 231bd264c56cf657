import { SessionModel } from './SessionModel';

export class Cheque extends SessionModel {
  /** Serial numbers of cheque books in the order that the customer has chosen. */
  sortedCheque: readonly string[] = [];
}
