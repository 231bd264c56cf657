import type { TransferKind } from '#/network/services/transferServices';
import type { PaymentInfo } from './PaymentInfo';

/** The dates of a scheduled transfer, and what the customer entered to get them. */
export interface AutomateTransferDetails {
  readonly subject: string;
  /** "YYYY-MM-DD". */
  readonly startDate?: string;
  readonly selectedPeriod?: 'monthly' | 'weekly' | 'daily';
  readonly selectedIndex?: number;
  /** First to last, in the form in which the bank takes them. */
  readonly computedTiming: readonly string[];
}

/** One transfer, as its screens collect it. */
export interface TransferParams {
  readonly transferType: TransferKind;
  /** Number of the card or deposit. */
  readonly source: string;
  /** Card number, deposit number or IBAN. */
  readonly destination: string;
  /** For the preview; afterwards that of `paymentInfo` counts. */
  readonly amount?: string | number;
  readonly isAutomateTransfer?: boolean;
  readonly paymentInfo?: PaymentInfo;
  readonly destinationOwnerFullName?: string;
  readonly destinationOwnerFirstName?: string;
  readonly destinationOwnerLastName?: string;
  readonly automateTransferDetails?: AutomateTransferDetails;
}
