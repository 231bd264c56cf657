import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

export interface Month {
  /** The month from 1 to 12, in the customer's calendar. */
  readonly month: number;
  readonly year: number;
}

/** What came in and went out of a deposit in one month. */
export interface MonthlyStatement {
  readonly totalCreditAmount: number;
  readonly totalDebitAmount: number;
  readonly issueDate: Month;
}

/** Personal finance. */
export const PfmApi = {
  yearlyReport: api<{ depositStatements?: readonly MonthlyStatement[] }>(ApiMapping.pfm.yearlyReport).record<
    Fields<'depositNumber' | 'fromDate' | 'toDate'>
  >(),
};
