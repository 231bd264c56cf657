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

/** Who gets the money, and what it pays for: all that the customer must read before he pays. */
export interface Receivers {
  /** Number of the receiving card or deposit, or an IBAN. */
  readonly destination?: string;
  /** Name of the owner of the receiving account, loan or phone, if known. */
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
    /** The number by which the organisation knows for whom the payment is made, with its label. */
    readonly reference?: { readonly label: string; readonly number: string };
  };
}

/** Details of the operation for both tabs of the payment sheet. */
export interface PaymentDetails extends Receivers {
  /** Only digits, without separators. */
  readonly amount: Amount;
  /** Only deposits in this currency can pay. If undefined, it is the bank's own currency. */
  readonly currency: string | undefined;
  readonly isTransfer?: boolean;
  readonly transactionType?: TransactionType;
  /** The code that the bank returned with the preview. The payment must send it back. */
  readonly twoPhaseReferenceCode?: string;
  readonly payIdStatus?: PayIdStatus;
  /** Only marks the pay ID's field as required. Whether a payment without one is refused depends on `payIdStatus`. */
  readonly payIdRequired?: boolean;
  readonly commissionInfo?: CommissionInfo;
}

/** Details that only payments from a deposit need. */
export interface DepositPaymentDetails {
  readonly isAutomateTransfer?: boolean;
  /** How often a scheduled transfer moves the amount. */
  readonly transferCount?: number;
  /**
   * The numbers of the OTP challenge, from the bank's preview. `first` is the number that the customer types into his
   * generator of one-time passwords.
   */
  readonly otpChallengeValues?: { readonly first?: Amount };
  readonly showSourceComment?: boolean;
  readonly showDestinationComment?: boolean;
  /** The reasons among which the customer chooses. */
  readonly transferReasons?: readonly TransferReason[];
  /** The reason for the transfer. If given, the customer isn't asked for one. */
  readonly predefinedTransferReason?: TransferReason;
}

/** Describes the operation in the request for a card's one-time password. */
export interface CardOtpDetails {
  readonly otpRequestType?: string;
  readonly otpDetailType?: string;
  readonly otpDetailValue?: unknown;
}

export interface PaymentModalProps extends PaymentDetails, DepositPaymentDetails, CardOtpDetails {
  /** The card or deposit that pays, if the customer has already chosen it. Needs `sourceType`. */
  readonly source?: CardRecord | DepositRecord;
  /** Whether a card or a deposit pays. If absent, the customer can choose either. */
  readonly sourceType?: SourceType;
  /** The second factors that the preview demands. Without them the sheet has no field for a code. */
  readonly constraints: readonly string[] | undefined;
  readonly toOwnTransfer?: boolean;
  /** Creates the order. The sheet then sends it and tells the customer the result. */
  readonly onDoPayment: (paymentInfo: PaymentInfo) => ReturnType<WriteOrder>;
  /**
   * Called once a card or deposit is selected. The sheet continues when the promise resolves, and shows the error if it
   * rejects.
   */
  readonly beforeContinuePromiseCall?: (
    sourceType: SourceType,
    deposit?: DepositRecord,
    amount?: Amount,
  ) => Promise<unknown>;
}
