import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Loose } from '../operation';

/** Personal finance. */
export const PfmApi = {
  yearlyReport: api<{ depositStatements: unknown[] }>(ApiMapping.pfm.yearlyReport).record<
    Loose<'depositNumber' | 'fromDate' | 'toDate'>
  >(),
};
