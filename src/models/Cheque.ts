import { SessionModel } from './SessionModel';

export class Cheque extends SessionModel {
  /** Numbers of the cheque books in the customer's own order. */
  sortedCheque?: readonly string[];
  /** The cheque that the cheque screens show or work on; its form belongs to them. */
  previewChequeInformation?: object | null;
}
