import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

/** Personal finance. */
export const PfmApi = {
  yearlyReport: api<{ depositStatements: unknown[] }>(ApiMapping.pfm.yearlyReport).record<
    Fields<'depositNumber' | 'fromDate' | 'toDate'>
  >(),
};
