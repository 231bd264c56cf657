import type { CardRecord } from '#/models/CardRecord';
import { hasPasswordTrouble } from '#/ui/accounts/CardSliderItem';
import { sliderOrder } from '#/ui/accounts/sliderOrder';
import { CardUtils } from '#/utils/cards/CardUtils';

const { cardTypes, cardStatus } = CardUtils;

/** All cards in the customer's own order, but those that can pay in this currency first. */
export function sourceCards(cards: readonly CardRecord[], currency?: string): CardRecord[] {
  const inOrder = sliderOrder(cards);
  const usable = CardUtils.filterCards(
    inOrder,
    (card) =>
      CardUtils.cardHasType(card, [cardTypes.DEBIT, cardTypes.CREDIT]) &&
      card.status === cardStatus.OK &&
      card.balanceCurrency === currency &&
      card.depositCanBeSource === true &&
      !hasPasswordTrouble(card),
  );
  const first = CardUtils.filterCardsIfDepositsFailed(usable, inOrder);
  const numbers = new Set(first.map(({ pan }) => pan));
  return [...first, ...inOrder.filter(({ pan }) => !numbers.has(pan))];
}
