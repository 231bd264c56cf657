import { checkHolder, describeCard, describeCardRequest, type Card } from '../cards';
import type { Customer } from '../customers';
import { balanceOf } from '../deposits';
import { operation } from '../operation';
import { Refusal } from '../refusal';
import { redeemTicket } from '../tickets';
import type { World } from '../world';

export function ownCard({ cards }: Customer, pan: string): Card {
  const card = cards.find((own) => own.pan === pan);
  if (!card) throw new Refusal('invalid_card_error');
  return card;
}

/** Finds anybody's card, for people who can prove that it is theirs. */
export function anyCard({ customers }: World, pan: string): Card {
  const card = customers.flatMap(({ cards }) => cards).find((issued) => issued.pan === pan);
  if (!card) throw new Refusal('invalid_card_error');
  return card;
}

function revoke(card: Card): void {
  if (card.status === 'HOT') throw new Refusal('invalid_card_status_error');
  card.status = 'HOT';
  card.statusCause = 'LOST_CARD';
}

export const cardOperations = [
  operation({
    method: 'POST',
    path: 'card/list',
    access: 'customer',
    answer: ({ customer, language }) => ({
      cards: customer.cards.map((card) => describeCard(card, customer, language)),
    }),
  }),

  operation({
    method: 'POST',
    path: 'card/getCardAccountsDetail',
    access: 'customer',
    fields: { pan: 'text', length: 'number' },
    answer({ world, customer, input: { pan } }) {
      const { depositNumber } = ownCard(customer, pan);
      const deposit = customer.deposits.find(({ number }) => number === depositNumber);
      if (!deposit) throw new Refusal('invalid_deposit_error');
      return { cards: [{ pan, cardBalance: balanceOf(deposit, world.ledger).withdrawable }] };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/nickname',
    access: 'customer',
    fields: { pan: 'text', nickname: 'text' },
    answer({ customer, input }) {
      ownCard(customer, input.pan).nickname = input.nickname;
    },
  }),

  operation({
    method: 'POST',
    path: 'card/easyRevoke',
    access: 'customer',
    fields: { pan: 'text' },
    answer({ customer, input }) {
      revoke(ownCard(customer, input.pan));
    },
  }),

  operation({
    method: 'POST',
    path: 'card/revoke',
    access: 'session',
    fields: { pan: 'text', pin: 'text', cvv2: 'text', expirationDate: 'text?' },
    answer({ world, input }) {
      const card = anyCard(world, input.pan);
      checkHolder(card, input);
      revoke(card);
    },
  }),

  operation({
    method: 'POST',
    path: 'card/changeSecondPassword',
    access: 'session',
    fields: {
      pan: 'text',
      pin: 'text',
      cvv2: 'text?',
      expirationDate: 'text?',
      newPin: 'text',
      constraints: 'record?',
    },
    answer({ world, session, customer, input }) {
      const card = anyCard(world, input.pan);
      checkHolder(card, input);
      if (customer?.secondFactors.includes('ticket')) {
        redeemTicket(world, session, 'CHANGE_CARD_PIN', input.constraints?.ticket, 'invalid_ticket_error');
      }
      if (!/^\d{5,12}$/.test(input.newPin)) throw new Refusal('illegal_request_error');
      card.secondPin = input.newPin;
    },
  }),

  operation({
    method: 'POST',
    path: 'card/reportCardRequestList',
    access: 'customer',
    fields: {
      previousPan: 'text?',
      fromDate: 'number?',
      toDate: 'number?',
      cardRequestRegistrationType: 'text?',
    },
    answer({ customer, input, language }) {
      const {
        previousPan,
        fromDate = -Infinity,
        toDate = Infinity,
        cardRequestRegistrationType: type,
      } = input;
      return {
        cardsRequestReport: customer.cardRequests
          .filter((request) => previousPan === undefined || request.previousPan === previousPan)
          .filter(({ requestType }) => type === undefined || requestType === type)
          .filter(({ created }) => created >= fromDate && created <= toDate)
          .map((request) => describeCardRequest(request, customer, language)),
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/favorite/v2/list',
    access: 'customer',
    fields: { pans: 'list' },
    answer: ({ customer, input: { pans } }) =>
      customer.favourites.filter(({ pan }) => pans.length === 0 || pans.includes(pan)),
  }),

  operation({
    method: 'POST',
    path: 'card/favorite/v2/save',
    access: 'customer',
    fields: {
      pan: 'text',
      nickName: 'text?',
      ownerName: 'text?',
      expireYear: 'text?',
      expireMonth: 'text?',
    },
    answer({ customer: { favourites }, input }) {
      const { pan, nickName = '', ownerName = '', expireYear, expireMonth } = input;
      if (!/^\d{16}$/.test(pan)) throw new Refusal('invalid_card_error');
      const index = favourites.findIndex((favourite) => favourite.pan === pan);
      const id = favourites[index]?.id ?? Math.max(7000, ...favourites.map((favourite) => favourite.id)) + 1;
      favourites.splice(index < 0 ? favourites.length : index, 1, {
        id,
        pan,
        ownerName,
        nickName,
        expireYear,
        expireMonth,
      });
      return { id };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/favorite/v2/remove',
    access: 'customer',
    fields: { id: 'text' },
    answer({ customer: { favourites }, input }) {
      const index = favourites.findIndex(({ id }) => String(id) === input.id);
      if (index < 0) throw new Refusal('entity_not_found_error');
      favourites.splice(index, 1);
    },
  }),
];
