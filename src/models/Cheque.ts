import { SessionModel } from './SessionModel';

export class Cheque extends SessionModel {
  /** The cheque books in the customer's own order; their form belongs to the cheque screens. */
  sortedCheque?: readonly object[];
  /** The cheque that the cheque screens show or work on; its form belongs to them. */
  previewChequeInformation?: object | null;
}
