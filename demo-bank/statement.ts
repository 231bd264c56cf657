import type { Ledger, Line } from './ledger';
import { toMinor } from './ledger';

/** What customers choose lines by. Amounts are texts, times are milliseconds. */
export interface StatementFilter {
  readonly depositNumber: string;
  readonly action?: string;
  readonly fromAmount?: string;
  readonly toAmount?: string;
  readonly fromDate?: number;
  readonly toDate?: number;
  readonly description?: string;
  readonly order?: string;
}

/** The request fields behind the filter. */
export const STATEMENT_FIELDS = {
  depositNumber: 'text',
  length: 'number?',
  offset: 'number?',
  action: 'text?',
  fromAmount: 'text?',
  toAmount: 'text?',
  fromDate: 'number?',
  toDate: 'number?',
  description: 'text?',
  order: 'text?',
  payId: 'text?',
} as const;

/** The lines of a deposit that pass the filter, newest first unless it says otherwise. */
export function findLines(ledger: Ledger, filter: StatementFilter): Line[] {
  const {
    depositNumber,
    action,
    fromAmount,
    toAmount,
    fromDate = 0,
    toDate = Infinity,
    description,
  } = filter;
  const currency = ledger.currency(depositNumber);
  const least = fromAmount ? toMinor(Number(fromAmount), currency) : 0;
  const most = toAmount ? toMinor(Number(toAmount), currency) : Infinity;
  const found = ledger.lines(depositNumber).filter(({ amount, posting: { time, text } }) => {
    const size = Math.abs(amount);
    return (
      (!action || (action === 'DEBIT') === amount < 0) &&
      size >= least &&
      size <= most &&
      time >= fromDate &&
      time <= toDate &&
      (!description || Object.values(text).some((words) => words.includes(description)))
    );
  });
  return filter.order === 'ASC' ? found : found.reverse();
}
