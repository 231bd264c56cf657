import type { Amount } from './Amount';

export interface CreditDossierDebit {
  readonly amount?: Amount;
  readonly currency?: string;
  /** Why it couldn't be read. */
  readonly error?: unknown;
}

/** A line of credit that is used by card. */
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
  /** Read by the app when the customer looks at the dossier; absent until then. */
  debit?: CreditDossierDebit;
}

/** What was bought in one stretch of time, and how far it is paid. */
export interface BillCycleRecord {
  readonly billId: string;
  readonly startCycleDate: number;
  readonly endCycleDate: number;
  /** By then it should be paid. */
  readonly respiteDate?: number;
  readonly amount?: Amount;
  readonly currency?: string;
  /** Carried over from earlier cycles. */
  readonly preDebitAmount?: Amount;
  readonly feePaidAmount?: Amount;
  readonly payedAmount?: Amount;
  /** Still to be paid. */
  readonly withdrawableAmount?: Amount;
  /** A key of `i18n.creditDossier.BillCycleStatus`. */
  readonly cycleStatus?: string;
  /** A key of `i18n.creditDossier.BillClearingStatus`. */
  readonly clearingStatus?: string;
  /** The loan that has settled it. */
  readonly loanNumber?: string;
  /** Their types are keys of `i18n.creditDossier.feeType`. */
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
