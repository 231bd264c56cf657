import type { Customer } from '../customers';
import { admitAlone, balanceOf } from '../deposits';
import { toMajor } from '../ledger';
import { operation } from '../operation';
import { OUTSIDE } from '../past';
import { Refusal } from '../refusal';
import { ownDeposit } from '../statement';
import { text } from '../texts';
import { ownCard } from './cards';

const COMMISSION = 120_000;

/** A card can only be linked to deposits in rials that its holder owns alone. */
const depositsFor = ({ deposits }: Customer) =>
  deposits.filter(({ currency, isJoint, canBeSource }) => currency === 'IRR' && !isJoint && canBeSource);

function newDeposit(customer: Customer, pan: string, number: string) {
  const card = ownCard(customer, pan);
  if (card.status !== 'OK') throw new Refusal('invalid_card_status_error');
  const deposit = depositsFor(customer).find((one) => one.number === number);
  if (!deposit || number === card.depositNumber) throw new Refusal('illegal_deposit_state_error');
  return { card, deposit };
}

export const cardDepositOperations = [
  operation({
    method: 'POST',
    path: 'card/getCardAllowedDeposits',
    access: 'customer',
    fields: { pan: 'text' },
    answer({ customer, input }) {
      const { depositNumber } = ownCard(customer, input.pan);
      return depositsFor(customer).map(({ number }) => ({
        depositNumber: number,
        cardDepositRelation: number === depositNumber ? 'MAIN' : 'NOT_RELATED',
      }));
    },
  }),

  operation({
    method: 'POST',
    path: 'card/changeCardMainDepositCommissionPreview',
    access: 'customer',
    fields: { pan: 'text', newDepositNumber: 'text' },
    answer({ customer, input }) {
      newDeposit(customer, input.pan, input.newDepositNumber);
      return { commissionAmount: { value: toMajor(COMMISSION, 'IRR'), currency: 'IRR' } };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/changeCardMainDeposit',
    access: 'customer',
    fields: { pan: 'text', newDepositNumber: 'text', commissionDepositNumber: 'text' },
    answer({ world, customer, input }) {
      const { card, deposit } = newDeposit(customer, input.pan, input.newDepositNumber);
      const payer = ownDeposit(customer, input.commissionDepositNumber);
      admitAlone(payer);
      if (balanceOf(payer, world.ledger).withdrawable < toMajor(COMMISSION, 'IRR')) {
        throw new Refusal('commission_insufficient_fund_error');
      }
      world.ledger.post({
        time: world.now(),
        category: 'expense',
        text: text('کارمزد تغییر سپرده کارت', 'Commission for moving a card'),
        entries: [
          { account: payer.number, amount: -COMMISSION },
          { account: OUTSIDE.commissions, amount: COMMISSION },
        ],
      });
      card.depositNumber = deposit.number;
    },
  }),
];
