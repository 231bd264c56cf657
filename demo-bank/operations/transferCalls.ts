import { DAY, startOfDay } from '../calendar';
import { checkHolder } from '../cards';
import type { Customer } from '../customers';
import { toMajor } from '../ledger';
import type { Access, Call } from '../operation';
import { Refusal } from '../refusal';
import { redeemSignature } from '../signatures';
import { redeemTicket } from '../tickets';
import type { Order } from '../TransferBook';
import { settingsOf, type TransferKind } from '../transferKinds';
import { type Assessment, findCard } from '../transfers';

export const SOURCE = { CARD: 'pan', DEPOSIT: 'depositNumber' } as const;
export const DESTINATION = {
  CARD: 'destinationPan',
  DEPOSIT: 'destinationDepositNumber',
  IBAN: 'destinationIbanNumber',
} as const;
/** The notes on a transfer: one for the payer and one for the payee. */
export const COMMENTS = { sourceComment: 'text?', destinationComment: 'text?' } as const;

export type Input = Readonly<Record<string, unknown>>;
export type TransferCall = Call<Access, Input>;

export const customerOf = ({ session, customer }: TransferCall): Customer | undefined =>
  session?.stage === 'customer' ? customer : undefined;

const reasonCodeOf = ({ reason, reasonCode }: Input): unknown =>
  reasonCode ?? (reason as { readonly code?: unknown } | undefined)?.code;

export function readOrder(kind: TransferKind, input: Input): Order {
  const { amount, payId, sourceComment, destinationComment, fullName, firstName, lastName } = input as Record<
    string,
    string
  >;
  return {
    kind,
    source: String(input[SOURCE[kind.from]]),
    destination: String(input[DESTINATION[kind.to]]),
    amount: amount ?? '',
    payId,
    reasonCode: reasonCodeOf(input),
    sourceComment,
    destinationComment,
    destinationName: firstName === undefined ? fullName : `${firstName} ${lastName}`,
  };
}

/**
 * Second factors for a transfer. "ticketToOthers" is an SMS code that isn't needed between the customer's own accounts.
 */
export function constraintsOf({ from, to }: TransferKind, customer: Customer | undefined): readonly string[] {
  if (from === 'CARD' || !customer) return [];
  return customer.secondFactors.map((factor) =>
    factor === 'ticket' && to !== 'CARD' ? 'ticketToOthers' : factor,
  );
}

export function checkCard({ world, input, session }: TransferCall, { source }: Pick<Order, 'source'>): void {
  const { pin, cvv2, expirationDate } = input as Record<string, string | undefined>;
  const card = findCard(world, source);
  const stage = session?.stage === 'customer' ? 'private' : 'public';
  const isWhole = cvv2 !== undefined && expirationDate !== undefined;
  if (!card || (settingsOf(world).card.cvv2AndExp[stage].show && !isWhole)) {
    throw new Refusal('authentication_error');
  }
  checkHolder(card, { pin: pin ?? '', cvv2, expirationDate });
}

/** Call this after all other checks, since a code or signature is valid only once. */
export function checkProofs(
  call: TransferCall,
  order: Order,
  { isOwn }: Assessment,
  isScheduled = false,
): void {
  const { world, session, input } = call;
  if (!session) throw new Refusal('session_expire_error');
  const { kind } = order;
  const proofs = (input.constraints ?? {}) as Record<string, unknown>;
  for (const constraint of constraintsOf(kind, customerOf(call))) {
    if (constraint === 'digitalSignature') {
      redeemSignature(session, kind.service ?? '', proofs.digitalSignature, {
        [SOURCE[kind.from]]: order.source,
        [DESTINATION[kind.to]]: order.destination,
        amount: order.amount,
      });
    } else if (constraint === 'ticket' || !isOwn) {
      const service = isScheduled ? kind.scheduledService : kind.service;
      redeemTicket(world, session, service ?? '', proofs.ticket, 'invalid_ticket_error');
    }
  }
}

const ACH_HOURS = [10.75, 13.75, 18.75];

/** The next ACH cycle after this time. */
export function nextAchCycle(time: number): number {
  const today = startOfDay(time);
  const cycles = [today, today + DAY].flatMap((day) => ACH_HOURS.map((hour) => day + hour * 3_600_000));
  return cycles.find((cycle) => cycle > time) ?? today + DAY;
}

export const commissionInfo = ({ commission, from: { currency } }: Assessment) => ({
  amount: toMajor(commission, currency),
  currency,
});
