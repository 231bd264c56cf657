import { DepositUtils, AccountUtils, DateUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import type { ChequeBookRecord } from '#/network/apis/ChequeApi';

/** The bank sends all books at once. */
export const MOST_BOOKS = 3000;

/** In the customer's calendar. */
export const yearOf = ({ issueDate }: ChequeBookRecord): string =>
  DateUtils.toLocaleDate(issueDate, DateUtils.Formats.FULL_YEAR);

/** The customer's deposits, once they are there. */
export async function loadDeposits(): Promise<readonly DepositRecord[]> {
  await AccountUtils.loadMissing();
  const { data, initialized, error } = DepositUtils.getDepositsFromCache();
  if (!initialized) throw error;
  return data;
}
