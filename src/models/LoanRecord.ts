/** A loan in the bank's list. */
export interface LoanRecord {
  readonly loanNumber: string;
  /** A key of `i18n.loan.loanType`. */
  readonly type?: string;
  /** A key of `i18n.loan.loanStatus`. */
  readonly status?: string;
  readonly amount?: number | string;
  readonly currency?: string;
  /** Number of instalments. */
  readonly payCount?: number;
  readonly beginDate?: number;
  readonly endDate?: number;
  /** Whether the customer can pay an instalment now. */
  readonly payable?: boolean;
  readonly hasDetail?: boolean;
  readonly branch?: { readonly code?: string; readonly name?: string };
}
