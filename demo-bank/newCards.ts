import { DAY } from './calendar';
import { CARD_COMMISSION, type CardRequest } from './cards';
import type { Customer } from './customers';
import { cardNumber } from './numbers';
import { OUTSIDE } from './past';
import { Random } from './random';
import { Refusal } from './refusal';
import { text } from './texts';
import type { World } from './world';

/** How long it takes until a new card is made and sent. */
const MAKING = 5 * DAY;

export const isUnderWay = ({ requestStatus }: CardRequest): boolean =>
  requestStatus === 'REGISTERED' || requestStatus === 'IN_PROGRESS';

function send({ ledger }: World, customer: Customer, request: CardRequest): void {
  const { previousPan, samePan, created } = request;
  const time = created + MAKING;
  const old = customer.cards.find(({ pan }) => pan === previousPan);
  const depositNumber = request.depositNumber ?? old?.depositNumber ?? '';
  const deposits = [depositNumber, ...customer.deposits.map(({ number }) => number)];
  // The price of a card is in rials, even if the card's own deposit is in another currency.
  const payer = deposits.find((number) => ledger.has(number) && ledger.currency(number) === 'IRR');
  try {
    if (!payer) throw new Refusal('illegal_deposit_state_error');
    ledger.post({
      time,
      category: 'expense',
      text: text('کارمزد صدور کارت', 'Commission for a new card'),
      entries: [
        { account: payer, amount: -CARD_COMMISSION },
        { account: OUTSIDE.commissions, amount: CARD_COMMISSION },
      ],
    });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    request.requestStatus = 'FAILED';
    return;
  }
  request.requestStatus = 'PHYSICAL_ISSUED';
  const keepsNumber = samePan && old !== undefined;
  if (keepsNumber) customer.cards.splice(customer.cards.indexOf(old), 1);
  customer.cards.push({
    pan: keepsNumber ? old.pan : cardNumber(new Random(`${depositNumber}/${created}`).digits(9)),
    depositNumber,
    type: 'DEBIT',
    nickname: old?.nickname ?? '',
    // The holder can use the card after he has chosen its first PIN.
    status: 'DISABLE',
    statusCause: 'OK',
    expires: time + 4 * 365 * DAY,
    secondPin: '',
    secondPins: { dynamic: false, limited: false, unlimited: false },
    cvv2: '123',
  });
}

/** Issues the requested cards that are ready by now, and charges for them. */
export function sendCardsThatAreReady(world: World): void {
  for (const customer of world.customers) {
    for (const request of customer.cardRequests) {
      if (isUnderWay(request) && request.created + MAKING <= world.now()) send(world, customer, request);
    }
  }
}
