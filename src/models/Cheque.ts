import { SessionModel } from './SessionModel';

export class Cheque extends SessionModel {
  /** The cheque books in the customer's own order; their form belongs to the cheque screens. */
  sortedCheque?: readonly object[];
}
