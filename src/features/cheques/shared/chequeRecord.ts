import type { ChequeReceiptInfo } from '#/models/ReceiptInfo';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';

/** A cheque as the bank tells of it, or as the customer is about to have it. */
export interface ChequeRecord extends ChequeReceiptInfo {
  readonly sayadId: string;
  readonly chequeMedia?: string;
  /** When it came into the national registry. */
  readonly issueDate?: number;
  /** Those who drew it. */
  readonly chequeOwnersInfo?: readonly ChequeRelatedPerson[];
  readonly signers?: readonly ChequeRelatedPerson[];
  readonly holders?: readonly ChequeRelatedPerson[];
  readonly receivers?: readonly ChequeRelatedPerson[];
  /** Whether it is to bounce when it is cashed without cover. */
  readonly bounceCheque?: boolean;
  /** What this customer can do with it; each inquiry tells of one. */
  readonly allowedAcceptActionType?: string;
  readonly allowedTransferActionType?: string;
  readonly allowedGivebackActionType?: string;
  readonly allowedAction?: string;
}
