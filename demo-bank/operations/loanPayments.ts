import { balanceOf } from '../deposits';
import { toMajor } from '../ledger';
import { findLoan } from '../loans';
import { IBAN_CODE, isIban } from '../numbers';
import { type Call, operation } from '../operation';
import { OUTSIDE } from '../past';
import { Refusal } from '../refusal';
import { text } from '../texts';
import { redeemTicket } from '../tickets';
import { findSource, readAmount } from '../transfers';
import type { World } from '../world';
import { checkCard } from './transfers';

const BY_CARD = { from: 'CARD' } as const;
const BY_DEPOSIT = { from: 'DEPOSIT' } as const;
const SERVICE = 'DEPOSIT_LOAN_PAYMENT';
const LOAN = { loanNumber: 'text', amount: 'amount' } as const;

interface Repayment {
  readonly loanNumber: string;
  readonly amount: string | number;
}

/** Where the money goes, and how much of it; more than is owed would be lost to the payer. */
function assess(world: World, { loanNumber, amount }: Repayment) {
  const sum = readAmount(amount, 'IRR');
  if (isIban(loanNumber) && loanNumber.slice(4, 7) !== IBAN_CODE) {
    return { account: OUTSIDE.people, sum };
  }
  const { account } = findLoan(world, loanNumber).loan;
  const debt = -world.ledger.balance(account);
  if (debt <= 0) throw new Refusal('not_payable_loan_error');
  if (sum > debt) throw new Refusal('invalid_amount_error');
  return { account, sum };
}

const previewed = ({ loanNumber, amount }: Repayment) => ({
  kind: BY_CARD,
  source: '',
  destination: loanNumber,
  amount,
});

function repay(
  { world, customer }: Call<'customer'>,
  kind: typeof BY_CARD | typeof BY_DEPOSIT,
  source: string,
  repayment: Repayment,
) {
  const { account, sum } = assess(world, repayment);
  const from = findSource(world, { kind, source }, customer);
  if (from.currency !== 'IRR') throw new Refusal('invalid_currency_error');
  if (from.deposit && balanceOf(from.deposit, world.ledger).withdrawable < toMajor(sum, 'IRR')) {
    throw new Refusal('insufficient_funds_error');
  }
  const date = world.now();
  world.ledger.post({
    time: date,
    category: 'financial',
    text: text('قسط تسهیلات', 'Instalment'),
    entries: [
      { account: from.account, amount: -sum },
      { account, amount: sum },
    ],
  });
  return {
    amount: toMajor(sum, 'IRR'),
    currency: 'IRR',
    referenceNumber: world.transfers.nextReference(),
    date,
    destination: { loanNumber: repayment.loanNumber },
  };
}

export const loanPaymentOperations = [
  operation({
    method: 'POST',
    path: 'loan/card/preview',
    access: 'customer',
    fields: LOAN,
    answer({ world, input }) {
      assess(world, input);
      return { twoPhaseReferenceCode: world.transfers.keepPreview(previewed(input)) };
    },
  }),

  operation({
    method: 'POST',
    path: 'loan/card/pay',
    access: 'customer',
    fields: {
      ...LOAN,
      pan: 'text',
      pin: 'text',
      cvv2: 'text?',
      expirationDate: 'text?',
      twoPhaseReferenceCode: 'text',
      payId: 'text?',
    },
    answer(call) {
      const { world, input } = call;
      const { pan } = input;
      world.transfers.redeemPreview(input.twoPhaseReferenceCode, previewed(input));
      checkCard(call, { source: pan });
      return { ...repay(call, BY_CARD, pan, input), source: { pan } };
    },
  }),

  operation({
    method: 'POST',
    path: 'loan/deposit/preview',
    access: 'customer',
    fields: LOAN,
    answer({ world, customer, input }) {
      assess(world, input);
      return { constraints: customer.secondFactors.filter((factor) => factor === 'ticket') };
    },
  }),

  operation({
    method: 'POST',
    path: 'loan/deposit/pay',
    access: 'customer',
    fields: { ...LOAN, depositNumber: 'text', constraints: 'record?' },
    answer(call) {
      const { world, customer, session, input } = call;
      const { depositNumber, constraints = {} } = input;
      assess(world, input);
      if (customer.secondFactors.includes('ticket')) {
        redeemTicket(world, session, SERVICE, constraints.ticket, 'invalid_ticket_error');
      }
      return repay(call, BY_DEPOSIT, depositNumber, input);
    },
  }),
];
