import type { Customer } from '../customers';
import { balanceOf, type Deposit } from '../deposits';
import { operation } from '../operation';
import { Refusal } from '../refusal';
import { ownDeposit } from '../statement';
import { text } from '../texts';
import type { World } from '../world';

/** Finds a deposit that can be closed: nobody else owns it, and no part of its balance is blocked. */
function closable({ ledger }: World, customer: Customer, number: string): Deposit {
  const deposit = ownDeposit(customer, number);
  if (deposit.isJoint) throw new Refusal('Invalid_Signer_error');
  if (deposit.blocked > 0 || ledger.balance(number) < 0) throw new Refusal('illegal_deposit_state_error');
  if (customer.cards.some((card) => card.depositNumber === number && card.status !== 'HOT')) {
    throw new Refusal('closing_deposit_unable_error');
  }
  return deposit;
}

export const closeDepositOperations = [
  operation({
    method: 'POST',
    path: 'deposit/closeDepositPreview',
    access: 'customer',
    fields: { depositNumber: 'text' },
    answer({ world, customer, input }) {
      const deposit = closable(world, customer, input.depositNumber);
      const { total: amount } = balanceOf(deposit, world.ledger);
      return { totalAmount: { amount, currency: deposit.currency } };
    },
  }),

  operation({
    method: 'POST',
    path: 'deposit/closeDeposit',
    access: 'customer',
    fields: { depositNumber: 'text', destinationDepositNumber: 'text?' },
    answer({ world, customer, input }) {
      const deposit = closable(world, customer, input.depositNumber);
      const amount = world.ledger.balance(deposit.number);
      if (amount > 0) {
        const deposits = world.customers.flatMap((one) => one.deposits);
        const receiver = deposits.find(({ number }) => number === input.destinationDepositNumber);
        if (!receiver) throw new Refusal('Empty_destination_deposit_error');
        if (!receiver.canBeDestination || receiver.currency !== deposit.currency || receiver === deposit) {
          throw new Refusal('Invalid_destination_deposit_error');
        }
        world.ledger.post({
          time: world.now(),
          category: 'financial',
          text: text(`تسویه سپرده ${deposit.number}`, `Settlement of deposit ${deposit.number}`),
          entries: [
            { account: deposit.number, amount: -amount },
            { account: receiver.number, amount },
          ],
        });
      }
      customer.deposits.splice(customer.deposits.indexOf(deposit), 1);
    },
  }),
];
