import { DAY, monthOf } from '../calendar';
import { checkHolder } from '../cards';
import { toMajor } from '../ledger';
import { operation } from '../operation';
import { Refusal } from '../refusal';
import { describeLine, findLines, ownDeposit, STATEMENT_FIELDS, writeNote } from '../statement';

/** Cards tell of their last transactions only. */
const CARD_LINES = 10;

export const statementOperations = [
  operation({
    method: 'POST',
    path: 'deposit/transactions',
    access: 'customer',
    fields: STATEMENT_FIELDS,
    answer({ world: { ledger }, customer, input, language }) {
      const { number, currency } = ownDeposit(customer, input.depositNumber);
      const { offset = 0, length = 20 } = input;
      const lines = findLines(ledger, input);
      return {
        billStatements: lines
          .slice(offset, offset + length)
          .map((line) => describeLine(ledger, number, line, language)),
        hasMoreItem: lines.length > offset + length,
        currency,
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/transactionList',
    access: 'customer',
    fields: { pan: 'text', pin: 'text', cvv2: 'text?', expirationDate: 'text?' },
    answer({ world: { ledger }, customer, input, language }) {
      const card = customer.cards.find(({ pan }) => pan === input.pan);
      if (!card) throw new Refusal('invalid_card_error');
      checkHolder(card, input);
      const { depositNumber } = card;
      return {
        transactionList: findLines(ledger, { depositNumber })
          .slice(0, CARD_LINES)
          .map((line) => describeLine(ledger, depositNumber, line, language)),
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'deposit/transactions/note',
    access: 'customer',
    fields: { depositNumber: 'text', id: 'text', note: 'text' },
    answer({ world, customer, input }) {
      writeNote(world.ledger, ownDeposit(customer, input.depositNumber).number, input.id, input.note);
    },
  }),

  operation({
    method: 'GET',
    path: 'deposit/favorite',
    access: 'customer',
    answer({ customer: { favouriteDeposit } }) {
      if (!favouriteDeposit) throw new Refusal('entity_not_found_error');
      return { depositNumber: favouriteDeposit };
    },
  }),

  operation({
    method: 'POST',
    path: 'deposit/favorite/save',
    access: 'customer',
    fields: { depositNumber: 'text' },
    answer({ customer, input }) {
      customer.favouriteDeposit = ownDeposit(customer, input.depositNumber).number;
    },
  }),

  operation({
    method: 'POST',
    path: 'pfm/report/yearly',
    access: 'customer',
    fields: { depositNumber: 'text', fromDate: 'number', toDate: 'number' },
    answer({ world: { ledger }, customer, input }) {
      const { number, currency } = ownDeposit(customer, input.depositNumber);
      const toDate = input.toDate + DAY - 1;
      // The period ends with a month, which tells the calendar of the app.
      const isJalali = monthOf(toDate, true).month !== monthOf(toDate + DAY, true).month;
      const months = new Map<string, { issueDate: object; credit: number; debit: number }>();
      for (const { amount, posting } of findLines(ledger, {
        depositNumber: number,
        fromDate: input.fromDate + DAY,
        toDate,
        order: 'ASC',
      })) {
        const issueDate = monthOf(posting.time, isJalali);
        const key = `${issueDate.year}/${issueDate.month}`;
        const sums = months.get(key) ?? { issueDate, credit: 0, debit: 0 };
        if (amount < 0) sums.debit -= amount;
        else sums.credit += amount;
        months.set(key, sums);
      }
      return {
        depositStatements: [...months.values()].slice(-12).map(({ issueDate, credit, debit }) => ({
          issueDate,
          totalCreditAmount: toMajor(credit, currency),
          totalDebitAmount: toMajor(debit, currency),
        })),
      };
    },
  }),
];
