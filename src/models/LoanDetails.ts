import type { Amount } from './Amount';

interface InstalmentSum {
  readonly count?: number;
  readonly totalAmount?: Amount;
}

export interface LoanInstalment {
  readonly payDate: number;
  readonly unpaid?: Amount;
  readonly paid?: Amount;
  /** So far. */
  readonly penalty?: Amount;
  /** Below nothing: not due yet. */
  readonly delayDayCount?: number;
  /** A key of `i18n.loan.payStatus`. */
  readonly status?: string;
}

/** How far a loan is paid back, with one page of its instalments. */
export interface LoanDetails {
  readonly rows?: readonly LoanInstalment[];
  readonly totalRecordCount?: number;
  readonly currency?: string;
  readonly paid?: InstalmentSum;
  readonly unpaid?: InstalmentSum;
  /** Due, and still to be paid. */
  readonly maturedUnpaid?: InstalmentSum;
  /** Granted to whoever settles the loan. */
  readonly discount?: Amount;
  /** Settles the loan. */
  readonly payAmountForFreeCreditFile?: Amount;
  readonly penalty?: Amount;
  readonly totalPaidPenaltyAmount?: Amount;
  /** The central bank's number of the loan. */
  readonly CBLoanNumber?: string;
  /** From which the bank takes the instalments by itself. */
  readonly automaticPaymentDepositNumber?: string;
  /** Of the owner. */
  readonly name?: string;
}
