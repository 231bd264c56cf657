import type { Amount } from './Amount';
import type { CardRecord } from './CardRecord';
import type { ChequeRelatedPerson } from './ChequeRelatedPerson';
import type { ReceiptType } from './IntegratedReceiptTypes';
import type { KnownFavouriteTransfer } from './Transfer';
import type { AutomateTransferDetails } from './TransferParams';

/** Milliseconds or a date text, as the bank gives it. */
type Time = number | string;
type AccountKind = 'CARD' | 'DEPOSIT' | 'IBAN';

interface WithReference {
  readonly referenceNumber?: string;
  readonly referenceId?: string;
}

export interface TransferReceiptInfo {
  /** A type of `TRANSFER.TYPES`; reports of scheduled transfers have names of their own. */
  readonly transferType?: string;
  readonly source: string;
  readonly sourceType: AccountKind;
  /** The customer, when absent. */
  readonly sourceOwnerName?: string;
  readonly destination: string;
  readonly destinationType: AccountKind;
  readonly destinationOwnerFullName?: string;
  readonly amount: Amount;
  readonly currency?: string;
  /** Now, when absent. */
  readonly date?: Time;
  /** The bank has set the day, and no time. */
  readonly isDay?: boolean;
  readonly referenceNumber?: string;
  readonly commissionInfo?: { readonly amount?: Amount; readonly currency?: string };
  readonly payId?: string;
  readonly reason?: { readonly description?: string };
  readonly subject?: string;
  readonly estimatedTransferDate?: Time;
  /** What the caller knows already; without it the receipt asks the bank. */
  readonly favouriteTransfers?: readonly KnownFavouriteTransfer[];
  /** The rest is of scheduled transfers. */
  readonly transferCount?: number;
  readonly destinationComment?: string;
  readonly estimatedTransferDates?: readonly (Time | null | undefined)[];
}

interface PaymentSource {
  readonly type: 'CARD' | 'DEPOSIT';
  readonly value: string;
}

export interface TopUpReceiptInfo extends WithReference {
  readonly operator?: { readonly id?: string };
  readonly amount: Amount;
  /** What was taken, tax included. */
  readonly appliedAmount: Amount;
  readonly currency?: string;
  readonly payDate?: Time;
  readonly paymentSource: PaymentSource & { readonly owner?: string };
  /** The phone that was charged. */
  readonly simNumber: string;
}

/** What the bank itself says of it. */
export type PaidTopUp = Omit<TopUpReceiptInfo, 'paymentSource' | 'simNumber'>;

export interface BillResult {
  readonly billId: string;
  readonly payId: string;
  /** One of `BILL_TYPES`. */
  readonly type: string;
  readonly success?: boolean;
  readonly referenceNumber?: string;
  readonly amount?: Amount;
  readonly currency?: string;
  /** Key of the error that stopped it. */
  readonly problem?: string;
  readonly isFavorite?: boolean;
  readonly title?: string;
}

/** What the bank says after a payment: each bill was paid or refused by itself. */
export interface PaidBills {
  readonly billsPaymentInfo: readonly BillResult[];
  readonly payDate?: number;
  readonly currency?: string;
}

export interface BillReceiptInfo extends WithReference {
  readonly paymentSource: PaymentSource;
  readonly allBills: readonly BillResult[];
  /** Of the bills that were paid. */
  readonly totalAmount: Amount;
  readonly payDate?: Time;
  readonly currency?: string;
  readonly depositNumber?: string;
  readonly cardPan?: string;
  readonly requestBills?: readonly object[];
}

interface LoanPayment {
  readonly destinationOwnerFullName?: string;
  readonly amount: Amount;
  readonly currency?: string;
  readonly date?: Time;
  readonly referenceNumber?: string;
}

export type LoanReceiptInfo = LoanPayment &
  (
    | {
        readonly loanTransferType: 'cardToLoanNumber';
        readonly source: { readonly pan: string };
        readonly destination: { readonly loanNumber: string };
      }
    | {
        readonly loanTransferType: 'depositToLoanNumber';
        readonly source: { readonly depositNumber: string };
        readonly destination: { readonly loanNumber: string };
      }
    | {
        readonly loanTransferType: 'depositToIban';
        /** The deposit's number. */
        readonly source: string;
        readonly destination: string;
      }
  );

export interface CardlessCashReceiptInfo extends WithReference {
  /** The code that opens the cash machine; some banks send it by SMS alone. */
  readonly password?: string;
  readonly title?: string;
  readonly depositNumber: string;
  readonly traceNumber?: string;
  readonly receiverMobileNumber?: string;
  /** The customer will fetch the money himself. */
  readonly requestForOwner?: boolean;
  readonly expirationDate?: Time;
  readonly amount: Amount;
  readonly currency?: string;
}

export interface CreditDossierReceiptInfo {
  readonly source: { readonly depositNumber: string };
  readonly destination: { readonly dossierNumber: string };
  readonly destinationOwnerFullName?: string;
  /** Unknown when all of a debt was paid and the bank doesn't say how much that was. */
  readonly amount?: Amount;
  readonly currency?: string;
  readonly referenceNumber?: string;
}

export interface ChequeReceiptInfo extends WithReference {
  readonly sayadId?: string;
  readonly seriesNumber?: string;
  readonly serialNumber?: string;
  readonly dueDate?: Time;
  /** What the bank made of it. */
  readonly chequeStatus?: string;
  /** It was handed in for its money, which may still have to come. */
  readonly isCashed?: boolean;
  /** As far as is known, others still have to agree. */
  readonly isWaiting?: boolean;
  readonly amount?: Amount;
  readonly currency?: string;
  /** Comes before the fields above. */
  readonly amountDto?: { readonly amount?: Amount; readonly currency?: string };
  readonly reason?: string;
  readonly reasonCode?: string | number;
  readonly description?: string;
  readonly bankCode?: string | number;
  readonly sourceIban?: string;
  readonly fromIban?: string;
  readonly destinationIban?: string;
  readonly destinationPayId?: string;
  /** Into which it is cashed. */
  readonly depositNumber?: string;
  readonly payId?: string;
  readonly signers?: readonly ChequeRelatedPerson[];
  readonly holders?: readonly ChequeRelatedPerson[];
  readonly receivers?: readonly ChequeRelatedPerson[];
}

export interface ChargeGiftCardReceiptInfo {
  readonly amount: Amount;
  readonly currency?: string;
  readonly depositNumber: string;
  readonly cardPan: string;
}

export interface CloseDepositReceiptInfo {
  readonly depositNumber: string;
  readonly sourceDepositOwner?: string;
  readonly totalAmount?: Amount;
  readonly currency?: string;
  readonly destinationDepositNumber?: string;
  readonly destinationOwnerName?: string;
}

export interface ChangeMainDepositReceiptInfo {
  readonly cardItem: Pick<CardRecord, 'pan'>;
  readonly cardNewDeposit: string;
  /** Both are set when the bank takes a commission. */
  readonly depositCommission?: string;
  readonly commissionAmount?: Amount;
  readonly commissionCurrency?: string;
}

export interface OpenDepositReceiptInfo {
  readonly depositNumber: string;
  readonly depositType: string;
  readonly balance?: Amount;
  readonly currency?: string;
  readonly withdrawFrom?: string;
  readonly branch?: string;
}

export interface SmsPackageRow {
  readonly title: string;
  readonly value: string;
}

interface ReceiptInfos {
  readonly transfer: TransferReceiptInfo;
  readonly topUp: TopUpReceiptInfo;
  readonly bill: BillReceiptInfo;
  readonly loan: LoanReceiptInfo;
  readonly cardLessCash: CardlessCashReceiptInfo;
  readonly creditDossier: CreditDossierReceiptInfo;
  readonly cheque: ChequeReceiptInfo;
  readonly chargeGiftCard: ChargeGiftCardReceiptInfo;
  readonly closeDeposit: CloseDepositReceiptInfo;
  readonly changeCardMainDeposit: ChangeMainDepositReceiptInfo;
  readonly openDeposit: OpenDepositReceiptInfo;
  readonly smartKestro: readonly SmsPackageRow[];
}

/** What was done, together with the kind that tells its fields. */
export type Receipt = {
  readonly [Type in ReceiptType]: {
    readonly receiptType: Type;
    readonly receiptInfo: ReceiptInfos[Type];
  };
}[ReceiptType];

export type ReceiptOf<Type extends ReceiptType> = Extract<Receipt, { readonly receiptType: Type }>;

/**
 * What the receipt screen is opened with, as the last screen of a flow:
 * `navigateTo({ screenName: ScreensName.integratedReceipt, isModal: true, isLastScreen: true, passProps })`.
 */
export type IntegratedReceiptProps = Receipt & {
  /** The operation's name, where the kind doesn't tell it: cheques and gift cards. */
  readonly title?: string;
  readonly isAutomateTransfer?: boolean;
  /** Of a transfer that was scheduled just now. */
  readonly automateTransferDetails?: Pick<AutomateTransferDetails, 'computedTiming'>;
  readonly displayConfig?: { readonly hideStatus?: boolean };
};
