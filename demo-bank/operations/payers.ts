import type { Source } from '../collect';
import type { Customer } from '../customers';
import type { Call } from '../operation';
import { Refusal } from '../refusal';
import { redeemTicket } from '../tickets';
import { findSource } from '../transfers';
import { checkCard, customerOf, type Input } from './transferCalls';

/** Payments from a deposit need no second factor up to this sum, in rials. */
const SMALL = 5_000_000;

export const FROM_CARD = { pan: 'text', pin: 'text', cvv2: 'text?', expirationDate: 'text?' } as const;
export const FROM_DEPOSIT = { depositNumber: 'text', constraints: 'record?' } as const;

/** Second factors for paying this sum from a deposit. Cards need none, since they have a PIN. */
export const proofsFor = (customer: Customer | undefined, sum: number): readonly string[] =>
  customer && sum > SMALL ? customer.secondFactors.filter((factor) => factor === 'ticket') : [];

/** The source of a payment, after its owner has proven that he may use it. */
export function admitPayer(call: Call<'session', Input>, service: string, sum: number): Source {
  const { world, session, input } = call;
  const {
    pan,
    depositNumber,
    constraints = {},
  } = input as {
    readonly pan?: string;
    readonly depositNumber?: string;
    readonly constraints?: Input;
  };
  const customer = customerOf(call);
  const source: Source =
    pan === undefined ? { from: 'DEPOSIT', number: depositNumber ?? '' } : { from: 'CARD', number: pan };
  const { currency } = findSource(world, { kind: source, source: source.number }, customer);
  if (currency !== 'IRR') throw new Refusal('invalid_currency_error');
  if (source.from === 'CARD') checkCard(call, { source: source.number });
  else if (proofsFor(customer, sum).includes('ticket')) {
    redeemTicket(world, session, service, constraints.ticket, 'invalid_ticket_error');
  }
  return source;
}
