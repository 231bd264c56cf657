import type { PaymentInfo } from '#/models/PaymentInfo';
import { findOut } from '#/network/Command';
import { areBooked } from './areBooked';
import { depositBehind, type Payer } from './doubt';
import { isFaultFound, type Settled } from './settle';

/** What is paid, and by whom. */
export type Payment = Payer & Pick<PaymentInfo, 'amount'>;

interface Refusal {
  readonly depositNumber: string;
  readonly amount: number;
  /** When the payment was sent. */
  readonly since: number;
}

let refusals: readonly Refusal[] = [];

function findRefusal(payment: Payment | undefined): Refusal | undefined {
  const depositNumber = payment && depositBehind(payment);
  return refusals.find(
    (refusal) => refusal.depositNumber === depositNumber && refusal.amount === Number(payment?.amount),
  );
}

const forget = (known: Refusal | undefined): void =>
  void (refusals = refusals.filter((refusal) => refusal !== known));

/** Payments that a bank in trouble has refused, with a reason: some have gone through all the same. */
export const refusedPayments = {
  heed(payment: Payment | undefined, since: number, outcome: Settled): void {
    const known = findRefusal(payment);
    if (outcome.is === 'done' || outcome.is === 'unknown') forget(known);
    if (outcome.is !== 'refused' || isFaultFound(outcome.error) || known) return;
    const depositNumber = payment && depositBehind(payment);
    if (depositNumber) refusals = [...refusals, { depositNumber, amount: Number(payment.amount), since }];
  },

  /** For whoever pays the same sum again: whether it has left his account already. He hears of it once. */
  async haveLeft(payment: Payment | undefined): Promise<boolean> {
    const known = findRefusal(payment);
    if (!known) return false;
    const { depositNumber, amount, since } = known;
    const isBooked = await findOut(() => areBooked([amount], depositNumber, since));
    if (isBooked) forget(known);
    return isBooked === true;
  },
} as const;
