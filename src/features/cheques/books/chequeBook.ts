import { DepositUtils, AccountUtils, DateUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';

/** A cheque book, on paper or digital. */
export interface ChequeBookRecord {
  readonly depositNumber: string;
  readonly serialNumber: string;
  readonly issueDate: number;
  readonly sheetsCount: number;
  readonly chequeMedia?: string;
  readonly unUsedSheets?: number;
  readonly passedSheets?: number;
  readonly partialCashedSheets?: number;
  readonly rejectedSheets?: number;
  readonly expiredSheets?: number;
  readonly permanentBlockedSheets?: number;
  readonly temporaryBlockedSheets?: number;
  readonly registeredSheets?: number;
}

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
