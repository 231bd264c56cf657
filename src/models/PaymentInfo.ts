import type { TransferReason } from './Transfer';

/** Proofs of a second factor by their names, such as `ticket`. */
export type Proofs = Record<string, string>;

/** What the customer has entered and confirmed on the payment sheet. */
export interface PaymentInfo {
  readonly paymentSource?: 'CARD' | 'DEPOSIT';
  readonly amount?: string | number;
  twoPhaseReferenceCode?: string;
  readonly payId?: string;
  constraints?: Proofs;

  /** Of a card. The last three are missing when the bank doesn't ask for them. */
  readonly pan?: string;
  readonly pin?: string;
  readonly cif?: string;
  readonly cvv2?: string;
  readonly expireYear?: string;
  readonly expireMonth?: string;

  /** Of a deposit. */
  readonly depositNumber?: string;
  sourceComment?: string;
  readonly destinationComment?: string;
  readonly reason?: TransferReason;
  /** Chosen after the bank had asked for one; wins over that of `reason`. */
  readonly reasonCode?: TransferReason['code'];
}
