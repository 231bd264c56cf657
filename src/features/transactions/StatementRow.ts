import { i18n } from '#/i18n';
import type { StatementRow } from '#/network/services/depositServices';
import { cleanName } from '#/utils/text/cleanup';

export const isDebit = ({ amount }: Pick<StatementRow, 'amount'>): boolean => amount < 0;

export const kindOf = (row: Pick<StatementRow, 'amount'>): string =>
  isDebit(row) ? i18n.accountInfoScreen.withdrawal : i18n.accountInfoScreen.settlement;

/** The bank's description of the transaction. If there is none, "Withdrawal" or "Deposit". */
export const titleOf = (row: StatementRow): string => cleanName(row.description) || kindOf(row);
