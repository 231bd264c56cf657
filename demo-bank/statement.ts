/*
 * Finds the lines of a deposit for statements, describes them for the customer and keeps the
 * customer's notes. A line's id is its place in `ledger.lines`, counted from 1, so an id from
 * `describeLine` can be given to `writeNote`. This needs a ledger that only adds lines at the end
 * and returns the same line objects each time, since notes and places are found by object. Amounts
 * are in minor units inside the ledger and in major units in filters and descriptions. Only
 * `ownDeposit` checks whose deposit it is.
 */
import type { Customer } from './customers';
import type { Ledger, Line } from './ledger';
import { toMajor, toMinor } from './ledger';
import { OUTSIDE } from './past';
import { Refusal } from './refusal';
import { text, type Language } from './texts';

/** How customers filter the lines of a statement. Amounts are texts, times are milliseconds. */
export interface StatementFilter {
  readonly depositNumber: string;
  /**
   * "DEBIT" selects money going out; any other text selects the rest.
   */
  readonly action?: string;
  /**
   * In major units and without sign: 500 also finds a withdrawal of 500.
   */
  readonly fromAmount?: string;
  readonly toAmount?: string;
  readonly fromDate?: number;
  readonly toDate?: number;
  readonly description?: string;
  readonly order?: string;
  readonly payId?: string;
}

/** The request fields that contain the filter of a statement. */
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

/** The lines of a deposit that pass the filter, newest first unless the filter asks for another order. */
export function findLines(ledger: Ledger, filter: StatementFilter): Line[] {
  const {
    depositNumber,
    action,
    fromAmount,
    toAmount,
    fromDate = 0,
    toDate = Infinity,
    description,
    payId,
  } = filter;
  const currency = ledger.currency(depositNumber);
  // A missing or empty text sets no limit, here and for the upper limit.
  const least = fromAmount ? toMinor(Number(fromAmount), currency) : 0;
  const most = toAmount ? toMinor(Number(toAmount), currency) : Infinity;
  const found = ledger.lines(depositNumber).filter(({ amount, posting, text: words }) => {
    const { time } = posting;
    const size = Math.abs(amount);
    // An absent condition lets every line pass, and both ends of the ranges are included. The
    // description may match in any language, not only the customer's own.
    return (
      (!action || (action === 'DEBIT') === amount < 0) &&
      size >= least &&
      size <= most &&
      time >= fromDate &&
      time <= toDate &&
      (!payId || posting.payId === payId) &&
      (!description || Object.values(words).some((text) => text.includes(description)))
    );
  });
  // `filter` has made a new array, so `reverse` doesn't disturb the ledger's own order.
  return filter.order === 'ASC' ? found : found.reverse();
}

export function ownDeposit(customer: Customer, depositNumber: string) {
  const deposit = customer.deposits.find(({ number }) => number === depositNumber);
  if (!deposit) throw new Refusal('invalid_deposit_error');
  return deposit;
}

/**
 * Names a line after the outside account on its other side.
 */
const KINDS = {
  [OUTSIDE.shops]: text('خرید', 'Purchase'),
  [OUTSIDE.companies]: text('پرداخت خدمات', 'Bills and services'),
  [OUTSIDE.cash]: text('واریز نقدی', 'Cash'),
  [OUTSIDE.waitingCash]: text('برداشت بدون کارت', 'Cardless cash'),
  [OUTSIDE.giftCards]: text('کارت هدیه', 'Gift card'),
  [OUTSIDE.interest]: text('سود', 'Interest'),
  [OUTSIDE.commissions]: text('کارمزد', 'Commission'),
  [OUTSIDE.foreign]: text('حواله ارزی', 'Foreign currency'),
};
const TRANSFER = text('انتقال وجه', 'Fund transfer');
const LOAN = text('تسهیلات', 'Loan');
const FROM_DEPOSIT = text('از سپرده', 'From deposit');

/** The notes that customers have written to their lines. */
const notes = new WeakMap<Line, string>();

/** Saves a customer's note to the line with this `id`. */
export function writeNote(ledger: Ledger, depositNumber: string, id: string, note: string): void {
  // An id such as "0" or "abc" leads to an index that doesn't exist, so it is refused like one
  // that is too high.
  const line = ledger.lines(depositNumber)[Number(id) - 1];
  if (!line) throw new Refusal('entity_not_found_error');
  notes.set(line, note);
}

/** Describes a line as statements list it. Its `id` is its place among the lines of the deposit. */
export function describeLine(ledger: Ledger, depositNumber: string, line: Line, language: Language) {
  const { posting, text: words, amount, balance } = line;
  const currency = ledger.currency(depositNumber);
  // Searches from the end, where the newest lines are. A line of another deposit gets 0, an id
  // that `writeNote` refuses.
  const id = ledger.lines(depositNumber).lastIndexOf(line) + 1;
  // Takes the first entry that isn't for this deposit; the empty text if there is none.
  const other = posting.entries.find(({ account }) => account !== depositNumber)?.account ?? '';
  const kind = KINDS[other as keyof typeof KINDS] ?? (other.startsWith('loan') ? LOAN : TRANSFER);
  // Names the sender only for incoming money, and only if the other account is made of digits and
  // hyphens, so names of internal accounts don't appear.
  const source = amount > 0 && /^[\d-]+$/.test(other) ? ` ${FROM_DEPOSIT[language]} ${other}` : '';
  // The reference number is the posting's time in whole minutes, then the id with five digits:
  // minute 2 and id 7 give "200007".
  return {
    id: String(id),
    date: new Date(posting.time).toISOString(),
    amount: toMajor(amount, currency),
    balance: toMajor(balance, currency),
    transactionDescription: kind[language],
    description: `${words[language]}${source}`,
    referenceNumber: `${Math.floor(posting.time / 60_000)}${String(id).padStart(5, '0')}`,
    note: notes.get(line),
    currency,
  };
}
