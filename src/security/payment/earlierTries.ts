import type { CurrentScreen } from '#/app/CurrentScreen';
import type { PaymentInfo } from '#/models/PaymentInfo';
import { CLOCKS_APART } from '#/network/bankClock';
import { findOut } from '#/network/Command';
import { areBooked } from './areBooked';
import { depositBehind, type Payer } from './doubt';
import type { Order } from './Order';
import { isFaultFound, lookUp, type Settled } from './settle';

/** What is paid, and by whom. */
export type Payment = Payer & Pick<PaymentInfo, 'amount'>;

/** Money that the customer has sent from a deposit. */
interface Sending {
  readonly depositNumber: string;
  readonly amount: number;
  readonly at: number;
  /** Whether he knows that it has left; otherwise he has read that it hasn't. */
  readonly hasLeft: boolean;
}

let sendings: readonly Sending[] = [];

/** Since when he tries on a page what he has read to be not carried out. */
const triedOn = new WeakMap<CurrentScreen, number>();

function findSame(payment: Payment | undefined): readonly Sending[] {
  const depositNumber = payment && depositBehind(payment);
  const amount = Number(payment?.amount);
  return sendings.filter((sending) => sending.depositNumber === depositNumber && sending.amount === amount);
}

function note(payment: Payment | undefined, at: number, hasLeft: boolean): void {
  const depositNumber = payment && depositBehind(payment);
  if (depositNumber) sendings = [...sendings, { depositNumber, amount: Number(payment.amount), at, hasLeft }];
}

/** The first of them that may have left although he has read otherwise. */
const findOpen = (payment: Payment | undefined): Sending | undefined =>
  findSame(payment).find(({ hasLeft }) => !hasLeft);

/** Once he knows of one, the others are no riddle any more. */
function close(payment: Payment | undefined): void {
  const same = findSame(payment);
  sendings = sendings.filter((sending) => sending.hasLeft || !same.includes(sending));
}

/**
 * Tries that may have been carried out although the customer has read otherwise: the bank had nothing of them yet, or
 * has refused them while it was in trouble.
 */
export const earlierTries = {
  /** When the first of them was sent, if there are any on this page or with this sum. */
  findFirst: (page: CurrentScreen | undefined, payment: Payment | undefined): number | undefined =>
    (page && triedOn.get(page)) ?? findOpen(payment)?.at,

  /** What has become of them, if anything: asked before another one is sent. */
  async lookUp(order: Order, payment: Payment | undefined, since: number): Promise<Settled | undefined> {
    if (order.details.trace?.find) {
      const found = await lookUp(order, since);
      return found.is === 'done' ? found : undefined;
    }
    const open = findOpen(payment);
    if (!open) return undefined;
    const { depositNumber, amount, at: sent } = open;
    const known = findSame(payment).filter(({ at, hasLeft }) => hasLeft && at > sent - CLOCKS_APART);
    const amounts = [amount, ...known.map(() => amount)];
    return (await findOut(() => areBooked(amounts, depositNumber, sent))) ? { is: 'left' } : undefined;
  },

  heed(page: CurrentScreen | undefined, payment: Payment | undefined, at: number, outcome: Settled): void {
    const isRefusedInTrouble = outcome.is === 'refused' && !isFaultFound(outcome.error);
    if (isRefusedInTrouble || outcome.is === 'notDone') {
      if (page && !triedOn.has(page)) triedOn.set(page, at);
      note(payment, at, false);
    } else if (outcome.is === 'done' || outcome.is === 'unknown' || outcome.is === 'left') {
      if (page) triedOn.delete(page);
      close(payment);
      if (outcome.is !== 'unknown') note(payment, at, true);
    }
  },
} as const;
