export type TransactionAction = 'ALL' | 'DEBIT' | 'CREDIT';
export type StatementOrder = 'ASC' | 'DESC';

/** Whether a filter's dates come from a quick choice or from the date fields; NONE if it has no dates. */
export const DateFlag = { NONE: 0, TODAY: 1, WEEK: 2, MONTH: 3, CUSTOM: 4 } as const;
export type DateFlag = (typeof DateFlag)[keyof typeof DateFlag];

/**
 * What the customer chose on the filter screen; fields that he left open are missing. Dates are in milliseconds,
 * amounts are plain texts.
 */
export interface StatementFilter {
  readonly filterTransactionAction?: TransactionAction;
  readonly fromAmount?: string;
  readonly toAmount?: string;
  readonly fromDate?: number;
  readonly toDate?: number;
  readonly dateFlag?: DateFlag;
  readonly description?: string;
  readonly payId?: string;
  readonly order?: StatementOrder;
}
