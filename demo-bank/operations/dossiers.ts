import { collect } from '../collect';
import type { Customer } from '../customers';
import { debtOf, describeBills, describeDossier, purchasesOf } from '../dossiers';
import { toMajor } from '../ledger';
import { operation } from '../operation';
import { illegalRequest, Refusal } from '../refusal';
import { text } from '../texts';
import { redeemTicket } from '../tickets';
import { readAmount } from '../transfers';

const SERVICE = 'DEPOSIT_CREDIT_BILL_PAYMENT';

function ownDossier({ dossiers }: Customer, wanted: string) {
  const dossier = dossiers.find(({ number }) => number === wanted);
  if (!dossier) throw new Refusal('entity_not_found_error');
  return dossier;
}

/** The app sends the lower and the upper bound of a filter as texts, and may leave out either. */
const isWithin = (value: number, least = '', most = ''): boolean =>
  (!least || value >= Number(least)) && (!most || value <= Number(most));

const PAGE = { offset: 'number', length: 'number' } as const;
const pageOf = <Item>(list: readonly Item[], { offset, length }: { offset: number; length: number }) =>
  list.slice(offset, offset + length);

export const dossierOperations = [
  operation({
    method: 'POST',
    path: 'card/credit/dossierList',
    access: 'customer',
    fields: { ...PAGE, status: 'text?' },
    answer({ world, customer, input, language }) {
      const found = customer.dossiers.filter(({ status }) => !input.status || status === input.status);
      return {
        totalRecordCount: found.length,
        dossiers: pageOf(found, input).map((dossier) =>
          describeDossier(dossier, world.ledger, customer, language),
        ),
      };
    },
  }),

  operation({
    method: 'GET',
    path: 'card/credit/debit',
    access: 'customer',
    fields: { dossierNumber: 'text' },
    answer: ({ world, customer, input }) => ({
      amount: debtOf(ownDossier(customer, input.dossierNumber), world.ledger),
      currency: 'IRR',
    }),
  }),

  operation({
    method: 'POST',
    path: 'card/credit/payBill/preview',
    access: 'customer',
    fields: { amount: 'amount', currency: 'text' },
    answer({ customer, input }) {
      readAmount(input.amount, 'IRR');
      return { constraints: customer.secondFactors.filter((factor) => factor === 'ticket') };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/credit/payBill/do',
    access: 'customer',
    fields: {
      dossierNumber: 'text',
      payAmount: 'amount?',
      depositNumber: 'text?',
      payFullSettlement: 'flag',
      payFromAutomaticDeposit: 'flag',
      constraints: 'record?',
    },
    answer({ world, customer, session, input }) {
      const { payAmount, depositNumber, payFullSettlement, payFromAutomaticDeposit, constraints } = input;
      const dossier = ownDossier(customer, input.dossierNumber);
      if (payFullSettlement !== (payAmount === undefined)) {
        throw illegalRequest('Either all is paid or a certain amount.');
      }
      if (payFromAutomaticDeposit !== (depositNumber === undefined)) {
        throw illegalRequest('Either the automatic deposit pays or another one.');
      }
      const debt = debtOf(dossier, world.ledger);
      const sum = payAmount === undefined ? debt : readAmount(payAmount, 'IRR');
      if (sum <= 0 || sum > debt) throw new Refusal('invalid_amount_error');
      const number = depositNumber ?? dossier.payer;
      if (!number) throw new Refusal('deposit_number_error');
      if (customer.secondFactors.includes('ticket')) {
        redeemTicket(world, session, SERVICE, constraints?.ticket, 'invalid_ticket_error');
      }
      collect(
        world,
        customer,
        { from: 'DEPOSIT', number },
        { account: dossier.account, sum, text: text('پرداخت صورتحساب کارت اعتباری', 'Credit card bill') },
      );
      return { amount: sum };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/credit/billList',
    access: 'customer',
    fields: {
      ...PAGE,
      dossierNumber: 'text',
      fromStartCycleDate: 'text?',
      toStartCycleDate: 'text?',
      fromEndCycleDate: 'text?',
      toEndCycleDate: 'text?',
      cycleStatus: 'text?',
      clearingStatus: 'text?',
    },
    answer({ world, customer, input }) {
      const { cycleStatus, clearingStatus } = input;
      const dossier = ownDossier(customer, input.dossierNumber);
      const found = describeBills(dossier, world.ledger, world.now()).filter(
        (bill) =>
          isWithin(bill.startCycleDate, input.fromStartCycleDate, input.toStartCycleDate) &&
          isWithin(bill.endCycleDate, input.fromEndCycleDate, input.toEndCycleDate) &&
          (!cycleStatus || bill.cycleStatus === cycleStatus) &&
          (!clearingStatus || bill.clearingStatus === clearingStatus),
      );
      return { totalRecordCount: found.length, bills: pageOf(found, input) };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/credit/billTransactionList',
    access: 'customer',
    fields: {
      ...PAGE,
      billId: 'text',
      fromDate: 'text?',
      toDate: 'text?',
      fromAmount: 'text?',
      toAmount: 'text?',
    },
    answer({ world, customer, input }) {
      const [number = '', cycle] = input.billId.split('-');
      const found = purchasesOf(ownDossier(customer, number), world.ledger, Number(cycle))
        .map(({ amount, posting }, index) => ({
          processingCode: 'GOODS_AND_SERVICE',
          amount: toMajor(-amount, 'IRR'),
          currency: 'IRR',
          date: posting.time,
          fee: 0,
          referenceNumber: `${posting.time}`.slice(0, 12),
          traceNumber: String(240_100 + Number(cycle) * 50 + index),
        }))
        .filter(
          ({ amount, date }) =>
            isWithin(date, input.fromDate, input.toDate) &&
            isWithin(amount, input.fromAmount, input.toAmount),
        );
      return { totalRecord: found.length, transactions: pageOf(found, input) };
    },
  }),
];
