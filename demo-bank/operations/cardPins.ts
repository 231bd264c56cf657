import { checkPrinted } from '../cards';
import { type Call, operation } from '../operation';
import { Refusal } from '../refusal';
import { redeemSignature } from '../signatures';
import { redeemTicket } from '../tickets';
import { ownCard } from './cards';

interface Consented {
  /** The service for which the SMS code was sent. */
  readonly ticketFor: string;
  readonly signedAs: string;
  readonly pan: string;
}

/** Call this after all other checks, since a code or signature is valid only once. */
function checkProofs(
  { world, session, customer }: Call<'customer'>,
  proofs: Record<string, unknown> = {},
  { ticketFor, signedAs, pan }: Consented,
): void {
  for (const factor of customer.secondFactors) {
    if (factor === 'ticket') redeemTicket(world, session, ticketFor, proofs.ticket, 'invalid_ticket_error');
    else {
      const field = signedAs.endsWith('STATE') ? 'cardPan' : 'pan';
      redeemSignature(session, signedAs, proofs.digitalSignature, { [field]: pan });
    }
  }
}

const preview = (path: string) =>
  operation({
    method: 'GET',
    path,
    access: 'customer',
    answer: ({ customer }) => ({ constraints: customer.secondFactors }),
  });

const firstPin = (name: string, service: string, statuses: readonly string[]) => [
  preview(`card/${name}/preview`),
  operation({
    method: 'POST',
    path: `card/${name}/do`,
    access: 'customer',
    fields: { pan: 'text', cvv2: 'text', expDate: 'text', pin: 'text', constraints: 'record?' },
    answer(call) {
      const { pan, pin, constraints, ...printed } = call.input;
      const card = ownCard(call.customer, pan);
      if (!statuses.includes(card.status)) throw new Refusal('invalid_card_status_error');
      if (!/^\d{4}$/.test(pin)) throw new Refusal('validation_error');
      checkPrinted(card, printed);
      checkProofs(call, constraints, { ticketFor: service, signedAs: 'SET_CARD_FIRST_PIN', pan });
      card.firstPin = pin;
      card.status = 'OK';
      card.statusCause = 'OK';
    },
  }),
];

const SECOND_PINS = {
  cardPan: 'text',
  activateOtp: 'flag',
  activateLimitedStaticPin: 'flag',
  constraints: 'record?',
} as const;

export const cardPinOperations = [
  ...firstPin('setCardFirstPin', 'SET_CARD_FIRST_PIN', ['DISABLE', 'OK']),
  ...firstPin('changeCardFirstPin', 'CHANGE_CARD_FIRST_PIN', ['OK']),
  ...firstPin('unblockCard', 'UNBLOCK_CARD', ['BLOCKED']),

  operation({
    method: 'POST',
    path: 'card/cardSecondPinState/preview',
    access: 'customer',
    fields: { unlimitedSecondPin: 'flag' },
    answer: ({ customer }) => ({ constraints: customer.secondFactors }),
  }),

  operation({
    method: 'POST',
    path: 'card/changeCardSecondPinState',
    access: 'customer',
    fields: SECOND_PINS,
    answer(call) {
      const {
        cardPan: pan,
        activateOtp: dynamic,
        activateLimitedStaticPin: limited,
        constraints,
      } = call.input;
      const card = ownCard(call.customer, pan);
      const service = { ticketFor: 'CARD_SECOND_PIN_STATE', signedAs: 'CARD_SECOND_PIN_STATE', pan };
      checkProofs(call, constraints, service);
      card.secondPins = { dynamic, limited, unlimited: false };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/changeUnlimitedCardSecondPinState',
    access: 'customer',
    fields: { ...SECOND_PINS, activateStaticPin: 'flag' },
    answer(call) {
      const {
        cardPan: pan,
        activateOtp: dynamic,
        activateLimitedStaticPin: limited,
        constraints,
      } = call.input;
      const { activateStaticPin: unlimited } = call.input;
      if (limited && unlimited) throw new Refusal('validation_error');
      const card = ownCard(call.customer, pan);
      checkProofs(call, constraints, {
        ticketFor: 'UNLIMITED_CARD_SECOND_PIN_STATE',
        signedAs: 'UNLIMITED_CARD_SECOND_PIN_STATE',
        pan,
      });
      card.secondPins = { dynamic, limited, unlimited };
    },
  }),

  // The customer types the card's present PIN, so he needs no signature.
  operation({
    method: 'POST',
    path: 'card/changeSecondPin/preview',
    access: 'customer',
    answer: ({ customer }) => ({ constraints: customer.secondFactors.filter((name) => name === 'ticket') }),
  }),
  preview('card/setCardSecondPin/preview'),

  operation({
    method: 'POST',
    path: 'card/setCardSecondPin/do',
    access: 'customer',
    fields: { pan: 'text', cvv2: 'text', expDate: 'text', pin2: 'text', constraints: 'record?' },
    answer(call) {
      const { pan, pin2, constraints, ...printed } = call.input;
      const card = ownCard(call.customer, pan);
      if (!/^\d{5,12}$/.test(pin2)) throw new Refusal('validation_error');
      checkPrinted(card, printed);
      checkProofs(call, constraints, {
        ticketFor: 'SET_CARD_SECOND_PIN',
        signedAs: 'SET_CARD_SECOND_PIN',
        pan,
      });
      card.secondPin = pin2;
      card.secondPins = { ...card.secondPins, limited: !card.secondPins.unlimited };
    },
  }),
];
