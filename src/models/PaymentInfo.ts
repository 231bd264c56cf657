import type { TransferReason } from './Transfer';

/** Second factors in the form in which requests send them. */
export interface Proofs {
  readonly secondPassword?: string;
  readonly ticket?: string;
  readonly otpCounter?: string;
  readonly otpChallenge?: string;
  /**
   * Added by the code that has created the signature. The customer types the other factors, or the phone generates
   * them.
   */
  readonly digitalSignature?: string;
}

/** The second factors that the bank asks for before it carries out a request. They are missing if it asks for none. */
export interface Demand {
  readonly constraints?: readonly string[];
  /** `first` is the number that the customer types into his one-time password generator. */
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
  /** This and the next two fields are missing if the bank doesn't ask for them. */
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
  /**
   * The reason for the transfer, if the customer has chosen it only after the bank had asked for one. It replaces the
   * code in `reason`.
   */
  readonly reasonCode?: TransferReason['code'];
}

/** What the customer has entered and confirmed on the payment sheet. */
export type PaymentInfo = CardPaymentInfo | DepositPaymentInfo;
