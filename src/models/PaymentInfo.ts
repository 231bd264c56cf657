import type { TransferReason } from './Transfer';

/** Second factors, as they travel. */
export interface Proofs {
  readonly secondPassword?: string;
  readonly ticket?: string;
  readonly otpCounter?: string;
  readonly otpChallenge?: string;
  /** Added by whoever has it made; the others are typed or generated. */
  readonly digitalSignature?: string;
}

/** Which second factors the bank wants; a request that is taken back needs none. */
export interface Demand {
  readonly constraints?: readonly string[];
  /** `first` is the number that the customer types into his generator. */
  readonly otpChallengeValues?: { readonly first?: string | number };
}

interface Payment {
  readonly amount: string | number;
  readonly twoPhaseReferenceCode?: string;
  readonly payId?: string;
  readonly constraints?: Proofs;
}

export interface CardPaymentInfo extends Payment {
  readonly paymentSource: 'CARD';
  readonly pan: string;
  readonly pin: string;
  readonly cif?: string;
  /** These three are missing when the bank doesn't ask for them. */
  readonly cvv2?: string;
  readonly expireYear?: string;
  readonly expireMonth?: string;
}

export interface DepositPaymentInfo extends Payment {
  readonly paymentSource: 'DEPOSIT';
  readonly depositNumber: string;
  readonly sourceComment?: string;
  readonly destinationComment?: string;
  readonly reason?: TransferReason;
  /** Chosen after the bank had asked for one; wins over that of `reason`. */
  readonly reasonCode?: TransferReason['code'];
}

/** What the customer has entered and confirmed on the payment sheet. */
export type PaymentInfo = CardPaymentInfo | DepositPaymentInfo;
