import type { TransferKind } from '#/network/services/transferServices';
import type { PaymentInfo } from './PaymentInfo';

/** The dates of a scheduled transfer, and what the customer has entered to choose them. */
export interface AutomateTransferDetails {
  readonly subject: string;
  /** In the form "YYYY-MM-DD". */
  readonly startDate?: string;
  readonly selectedPeriod?: 'monthly' | 'weekly' | 'daily';
  readonly selectedIndex?: number;
  /** The days on which money will be sent, in ascending order, as the bank expects them. */
  readonly computedTiming: readonly string[];
}

/** The details of a transfer, which its screens collect and pass on. */
export interface TransferParams {
  readonly transferType: TransferKind;
  /** Number of the card or deposit. */
  readonly source: string;
  /** Card number, deposit number or IBAN. */
  readonly destination: string;
  /** For the preview only. Once `paymentInfo` is set, use the amount in there. */
  readonly amount?: string | number;
  readonly isAutomateTransfer?: boolean;
  readonly paymentInfo?: PaymentInfo;
  readonly destinationOwnerFullName?: string;
  readonly destinationOwnerFirstName?: string;
  readonly destinationOwnerLastName?: string;
  readonly automateTransferDetails?: AutomateTransferDetails;
}
