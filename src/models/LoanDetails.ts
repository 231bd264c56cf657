import type { Amount } from './Amount';

interface InstalmentSum {
  readonly count?: number;
  readonly totalAmount?: Amount;
}

export interface LoanInstalment {
  readonly payDate: number;
  readonly unpaid?: Amount;
  readonly paid?: Amount;
  /** The penalty up to today. */
  readonly penalty?: Amount;
  /** Days since the instalment was due. Negative if it isn't due yet. */
  readonly delayDayCount?: number;
  /** A key of `i18n.loan.payStatus`. */
  readonly status?: string;
}

/** How much of a loan is paid, with one page of its instalments. */
export interface LoanDetails {
  readonly rows?: readonly LoanInstalment[];
  readonly totalRecordCount?: number;
  readonly currency?: string;
  readonly paid?: InstalmentSum;
  readonly unpaid?: InstalmentSum;
  /** Instalments that are due but not paid. */
  readonly maturedUnpaid?: InstalmentSum;
  /** The discount for paying off the whole loan now. */
  readonly discount?: Amount;
  /** The amount that pays off the whole loan now. */
  readonly payAmountForFreeCreditFile?: Amount;
  readonly penalty?: Amount;
  readonly totalPaidPenaltyAmount?: Amount;
  /** The central bank's number for the loan. */
  readonly CBLoanNumber?: string;
  /** The deposit from which the bank collects the instalments. */
  readonly automaticPaymentDepositNumber?: string;
  /** Name of the loan's owner. */
  readonly name?: string;
}
