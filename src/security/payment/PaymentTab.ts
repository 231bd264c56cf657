import { i18n } from '#/i18n';
import type { PaymentInfo } from '#/models/PaymentInfo';
import type { PaymentDetails } from './PaymentModalProps';
import type { SheetReport } from './SheetReport';

export interface PaymentTabProps extends PaymentDetails {
  /** Whether the sheet has stopped moving: what is drawn before makes it jerk. */
  readonly isReady: boolean;
  readonly updateModalStateCallback: (report: SheetReport) => void;
  readonly onDoPayment: (paymentInfo: PaymentInfo, isTicketGenerated?: boolean) => unknown;
}

/** What the sheet asks of the tab in front. */
export interface PaymentTab {
  /** Resolves once all that the press has begun is over. */
  onMainButtonPress(): Promise<void>;
}

/** Transfers to an IBAN have their own words for a missing payment ID. */
export function payIdError(
  { payIdStatus, transactionType }: PaymentDetails,
  payId: string,
): string | undefined {
  if (payIdStatus !== 'REQUIRED' || payId) return undefined;
  const { IbanPayIdRequired, payIdRequired } = i18n.paymentScreen.validations;
  return /^(card|deposit)ToIban/.test(transactionType ?? '') ? IbanPayIdRequired : payIdRequired;
}
