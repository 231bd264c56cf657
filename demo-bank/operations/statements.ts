import { checkHolder } from '../cards';
import { operation } from '../operation';
import { Refusal } from '../refusal';
import { describeLine, findLines, ownDeposit, STATEMENT_FIELDS, writeNote } from '../statement';
import { anyCard } from './cards';

/** The bank lists only this many of a card's transactions, the latest ones. */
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
    access: 'session',
    fields: { pan: 'text', pin: 'text', cvv2: 'text?', expirationDate: 'text?' },
    answer({ world, session, input, language }) {
      const { ledger } = world;
      const card = anyCard(world, input.pan);
      checkHolder(card, input);
      session.listedCard = card;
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
];
