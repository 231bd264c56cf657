import { i18n } from '#/i18n';

/** One line of a deposit's or a card's statement, as the bank sends it. */
export interface StatementRow {
  /** By which the bank keeps the note. */
  readonly id?: string | number;
  readonly date?: number;
  /** Below zero: money out. */
  readonly amount: number;
  /** Right after it. */
  readonly balance?: number;
  /** Everything the bank says about it, at times with card numbers in it. */
  readonly description?: string;
  /** Its kind, in a word or two. */
  readonly transactionDescription?: string;
  readonly referenceNumber?: string | number;
  readonly currency?: string;
  /** The customer's own words; changed in place, so that the list knows them when the row is opened again. */
  note?: string;
}

export const isDebit = ({ amount }: Pick<StatementRow, 'amount'>): boolean => amount < 0;

export const kindOf = (row: Pick<StatementRow, 'amount'>): string =>
  isDebit(row) ? i18n.accountInfoScreen.withdrawal : i18n.accountInfoScreen.settlement;

/** Of a row that the bank says nothing about, which way the money went. */
export const titleOf = (row: StatementRow): string => row.description || kindOf(row);
