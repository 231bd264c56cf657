import { i18n } from '#/i18n';
import type { StatementRow } from '#/network/services/depositServices';
import { cleanName } from '#/utils/text/cleanup';

export const isDebit = ({ amount }: Pick<StatementRow, 'amount'>): boolean => amount < 0;

export const kindOf = (row: Pick<StatementRow, 'amount'>): string =>
  isDebit(row) ? i18n.accountInfoScreen.withdrawal : i18n.accountInfoScreen.settlement;

/** Of a row that the bank says nothing about, which way the money went. */
export const titleOf = (row: StatementRow): string => cleanName(row.description) || kindOf(row);
