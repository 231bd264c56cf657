import type { Books } from './books';
import type { Customer } from './customers';
import { balanceOf } from './deposits';
import { type Posting, toMajor } from './ledger';
import { Refusal } from './refusal';
import type { Text } from './texts';
import { findSource } from './transfers';

interface Debt {
  /** The ledger account that gets the money. */
  readonly account: string;
  /** In rials. */
  readonly sum: number;
  readonly text: Text;
  readonly category?: string;
  readonly payId?: string;
  readonly paidFor?: Posting['paidFor'];
}

export interface Source {
  readonly from: 'CARD' | 'DEPOSIT';
  readonly number: string;
  /** All owners of a joint deposit have approved the payment. */
  readonly isAgreed?: boolean;
}

/** Takes a payment to the bank, or through it to a company, from a card or deposit. */
export function collect(
  books: Books,
  customer: Customer | undefined,
  source: Source,
  { account, sum, text, category = 'financial', payId, paidFor }: Debt,
) {
  const { number, isAgreed } = source;
  const from = findSource(books, { kind: source, source: number, isAgreed }, customer);
  if (from.currency !== 'IRR') throw new Refusal('invalid_currency_error');
  if (from.deposit && balanceOf(from.deposit, books.ledger).withdrawable < toMajor(sum, 'IRR')) {
    throw new Refusal('insufficient_funds_error');
  }
  const date = books.now();
  books.ledger.post({
    time: date,
    category,
    text,
    payId,
    paidFor,
    card: source.from === 'CARD' ? { pan: number } : undefined,
    entries: [
      { account: from.account, amount: -sum },
      { account, amount: sum },
    ],
  });
  const referenceNumber = books.transfers.nextReference();
  const amount = toMajor(sum, 'IRR');
  if (customer) {
    const paid = { from: source.from, source: number, account, amount, text, payId, paidFor };
    books.transfers.payments.push({ referenceNumber, customer, time: date, ...paid });
  }
  return { amount, currency: 'IRR', referenceNumber, date };
}
