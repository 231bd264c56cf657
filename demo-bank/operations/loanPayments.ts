import { collect } from '../collect';
import { findLoan } from '../loans';
import { isIban } from '../numbers';
import { ownBank } from '../ownBank';
import { type Call, operation } from '../operation';
import { OUTSIDE } from '../past';
import { Refusal } from '../refusal';
import { text } from '../texts';
import { redeemTicket } from '../tickets';
import { readAmount } from '../transfers';
import type { World } from '../world';
import { checkCard } from './transferCalls';

/** Marks reference codes for paying a loan by card; no transfer can use them. */
const BY_CARD = {};
const SERVICE = 'DEPOSIT_LOAN_PAYMENT';
const LOAN = { loanNumber: 'text', amount: 'amount' } as const;

interface Repayment {
  readonly loanNumber: string;
  readonly amount: string | number;
}

/** The account that gets the money, and the sum. More than the debt is refused, since the payer would lose it. */
function assess(world: World, { loanNumber, amount }: Repayment) {
  const sum = readAmount(amount, 'IRR');
  if (isIban(loanNumber) && loanNumber.slice(4, 7) !== ownBank().iban) {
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
  source: Parameters<typeof collect>[2],
  repayment: Repayment,
) {
  const debt = { ...assess(world, repayment), text: text('قسط تسهیلات', 'Instalment') };
  return {
    ...collect(world, customer, source, debt),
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
      return { ...repay(call, { from: 'CARD', number: pan }, input), source: { pan } };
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
      return repay(call, { from: 'DEPOSIT', number: depositNumber }, input);
    },
  }),
];
