import type { AppConstants } from '#/app/AppConstants';
import type { Amount } from '#/models/Amount';
import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import type { PaymentInfo } from '#/models/PaymentInfo';
import type { TransferReason } from '#/models/Transfer';
import type { WriteOrder } from './Order';

type Values<Table> = Table[keyof Table];
export type TransactionType = Values<typeof AppConstants.TRANSACTION_TYPE>;
export type SourceType = 'CARD' | 'DEPOSIT';
type PayIdStatus = Values<typeof AppConstants.TRANSFER.PAYMENT_ID_STATUS>;
export interface CommissionInfo {
  readonly amount?: Amount;
  readonly currency?: string;
}

export interface CommentInfo {
  readonly sourceComment?: string;
  readonly destinationComment?: string;
}

/** Who gets the money, and what it pays for: whatever the customer has to read before he pays. */
export interface Receivers {
  /** Number of a card or deposit, or an IBAN. */
  readonly destination?: string;
  /** Whose account, loan or phone it is, as far as it is known. */
  readonly destinationName?: string;
  readonly mobileNumber?: string;
  readonly loanPayId?: Amount;
  readonly dossierNumber?: Amount;
  readonly billList?: readonly {
    readonly billId?: Amount;
    readonly title?: string;
    readonly type?: string;
  }[];
  readonly paymentServiceDetail?: {
    readonly paymentServiceId?: Amount;
    readonly paymentServiceName?: string;
    /** The number by which the organisation knows for whom is paid. */
    readonly reference?: { readonly label: string; readonly number: string };
  };
}

/** What both tabs of the sheet are told about the operation. */
export interface PaymentDetails extends Receivers {
  /** Digits without grouping. */
  readonly amount: Amount;
  /** Only deposits in this currency can pay. Without one it is the bank's own. */
  readonly currency: string | undefined;
  readonly isTransfer?: boolean;
  readonly transactionType?: TransactionType;
  /** The code that the bank has given with the preview, and wants back with the payment. */
  readonly twoPhaseReferenceCode?: string;
  readonly payIdStatus?: PayIdStatus;
  /** Only marks the field of the pay ID. Whether a payment without one is refused follows from `payIdStatus`. */
  readonly payIdRequired?: boolean;
  readonly commissionInfo?: CommissionInfo;
}

/** What only payments from a deposit need. */
export interface DepositPaymentDetails {
  readonly isAutomateTransfer?: boolean;
  /** How often a scheduled transfer moves the amount. */
  readonly transferCount?: number;
  /** From the preview. `first` is the number that the customer types into his generator. */
  readonly otpChallengeValues?: { readonly first?: Amount };
  readonly showSourceComment?: boolean;
  readonly showDestinationComment?: boolean;
  /** The reasons among which the customer chooses. */
  readonly transferReasons?: readonly TransferReason[];
  /** Where it is given, the customer isn't asked for a reason. */
  readonly predefinedTransferReason?: TransferReason;
}

/** What a request for a card's one-time password says about the operation. */
export interface CardOtpDetails {
  readonly otpRequestType?: string;
  readonly otpDetailType?: string;
  readonly otpDetailValue?: unknown;
}

export interface PaymentModalProps extends PaymentDetails, DepositPaymentDetails, CardOtpDetails {
  /** The card or deposit that was chosen beforehand. It needs `sourceType`. */
  readonly source?: CardRecord | DepositRecord;
  /** Without it the customer chooses among his cards and deposits. */
  readonly sourceType?: SourceType;
  /** Second factors that the preview demands: without them there is no field for a code. */
  readonly constraints: readonly string[] | undefined;
  readonly toOwnTransfer?: boolean;
  /** Writes the payment out; the sheet sends it and sees to its outcome. */
  readonly onDoPayment: (paymentInfo: PaymentInfo) => ReturnType<WriteOrder>;
  /** Runs once a source is chosen; the sheet goes on when it resolves, and shows the error when it doesn't. */
  readonly beforeContinuePromiseCall?: (
    sourceType: SourceType,
    deposit?: DepositRecord,
    amount?: Amount,
  ) => Promise<unknown>;
}
