export type TransactionAction = 'ALL' | 'DEBIT' | 'CREDIT';
export type StatementOrder = 'ASC' | 'DESC';

/** Which choice made the dates of a filter; 0 when there is none. */
export const DateFlag = { NONE: 0, TODAY: 1, WEEK: 2, MONTH: 3, CUSTOM: 4 } as const;
export type DateFlag = (typeof DateFlag)[keyof typeof DateFlag];

/** What the statement, its filter and its PDF file ask the bank for. Dates are milliseconds, amounts plain texts. */
export interface StatementQuery {
  depositNumber?: string;
  /** Of a card whose holder proved himself. */
  pan?: string;
  offset?: number;
  filterTransactionAction?: TransactionAction;
  fromAmount?: string;
  toAmount?: string;
  fromDate?: number;
  toDate?: number;
  dateFlag?: DateFlag;
  description?: string;
  payId?: string;
  order?: StatementOrder;
}

/** What the customer chose on the filter screen. */
export type StatementFilter = Omit<StatementQuery, 'depositNumber' | 'pan' | 'offset'>;

export const isFiltered = ({
  filterTransactionAction = 'ALL',
  description,
  fromAmount,
  toAmount,
  fromDate,
  toDate,
  order,
  payId,
}: StatementFilter): boolean =>
  filterTransactionAction !== 'ALL' ||
  [description, fromAmount, toAmount, fromDate, toDate, order, payId].some(Boolean);
