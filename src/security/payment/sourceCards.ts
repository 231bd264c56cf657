import type { CardRecord } from '#/models/CardRecord';
import { CardUtils } from '#/utils/CardUtils';

const { cardTypes, cardStatus } = CardUtils;

/** All cards, those first that can pay in this currency. */
export function sourceCards(cards: readonly CardRecord[], currency?: string): CardRecord[] {
  const usable = [cardTypes.DEBIT, cardTypes.CREDIT].flatMap((type) =>
    CardUtils.filterCards(cards, {
      type,
      status: cardStatus.OK,
      balanceCurrency: currency,
      depositCanBeSource: true,
    }),
  );
  const first = CardUtils.filterCardsIfDepositsFailed(usable, cards);
  const numbers = new Set(first.map(({ pan }) => pan));
  return [...first, ...cards.filter(({ pan }) => !numbers.has(pan))];
}
