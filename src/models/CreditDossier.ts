import type { Amount } from './Amount';

export interface CreditDossierDebit {
  readonly amount?: Amount;
  readonly currency?: string;
  /** Why the current debt of the credit account could not be loaded. */
  readonly error?: unknown;
}

/** A credit account that is used with a card. */
export interface CreditDossierRecord {
  readonly dossierNumber: string;
  /** A key of `i18n.creditDossier.creditDossierStatus`. */
  readonly status?: string;
  readonly defaultCard?: { readonly pan?: string };
  readonly totalFund?: Amount;
  readonly availableFund?: Amount;
  readonly currency?: string;
  readonly openDate?: number;
  readonly expireDate?: number;
  readonly automaticPaymentDepositNumber?: string;
  /** A key of `i18n.creditDossier.DossierCycleLength`. */
  readonly cycleLength?: string;
  readonly customer?: { readonly firstName?: string; readonly lastName?: string };
  /** The current debt. It is loaded when the customer opens the credit account. */
  debit?: CreditDossierDebit;
}

/** A bill for the purchases in one billing period, and how much of it is paid. */
export interface BillCycleRecord {
  readonly billId: string;
  readonly startCycleDate: number;
  readonly endCycleDate: number;
  /** The bill should be paid by this date. */
  readonly respiteDate?: number;
  readonly amount?: Amount;
  readonly currency?: string;
  /** Debt from earlier bills. */
  readonly preDebitAmount?: Amount;
  readonly feePaidAmount?: Amount;
  readonly payedAmount?: Amount;
  /** The amount that is still to be paid. */
  readonly withdrawableAmount?: Amount;
  /** A key of `i18n.creditDossier.BillCycleStatus`. */
  readonly cycleStatus?: string;
  /** A key of `i18n.creditDossier.BillClearingStatus`. */
  readonly clearingStatus?: string;
  /** Number of the loan that has paid off the bill. */
  readonly loanNumber?: string;
  /** The types are keys of `i18n.creditDossier.feeType`. */
  readonly fees?: readonly { readonly type: string; readonly amount?: Amount }[];
}

export interface BillTransactionRecord {
  /** A key of `i18n.creditDossier.processingCode`. */
  readonly processingCode?: string;
  readonly amount?: Amount;
  readonly currency?: string;
  readonly date: number;
  readonly fee?: Amount;
  readonly referenceNumber?: string;
  readonly traceNumber?: string;
}
