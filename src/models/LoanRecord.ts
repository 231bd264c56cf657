/** A loan as the bank lists it. */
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
  /** Can be paid now. */
  readonly payable?: boolean;
  readonly hasDetail?: boolean;
  readonly branch?: { readonly code?: string; readonly name?: string };
}
