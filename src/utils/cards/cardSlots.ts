import { type CachedList, emptyList } from '#/models/CachedList';
import { CardModel } from '#/models/CardModel';
import type { CardRecord } from '#/models/CardRecord';
import { cardSources, type CardSource } from './cardEnums';

const SLOTS = { user: 'userCards', favourite: 'favoriteSourceCards' } as const;
export type CardSlot = keyof typeof SLOTS;

export const getCachedCards = (source: CardSlot, model = CardModel.getInstance()): CachedList<CardRecord> =>
  model[SLOTS[source]] ?? emptyList();

/** Changes what is named and nothing else: a list that was never loaded, or failed to, still has to be. */
export function updateSlot(
  source: CardSlot,
  changes: Partial<CachedList<CardRecord>>,
  model = CardModel.getInstance(),
): void {
  model[SLOTS[source]] = { ...getCachedCards(source, model), ...changes };
}

/** Favourites first. */
export const getAllCachedCards = (model = CardModel.getInstance()): CardRecord[] => [
  ...getCachedCards(cardSources.FAVOURITE, model).data,
  ...getCachedCards(cardSources.USER, model).data,
];

/** One of the two lists, or both together with both errors. */
export function getAfterLoginCardsFromCache(source?: CardSource): CachedList<CardRecord> {
  if (source === cardSources.USER || source === cardSources.FAVOURITE) return getCachedCards(source);
  const own = getCachedCards(cardSources.USER);
  const favourites = getCachedCards(cardSources.FAVOURITE);
  return {
    data: getAllCachedCards(),
    error: { userCardsError: own.error, favoriteCardsError: favourites.error },
    initialized: own.initialized && favourites.initialized,
  };
}

export const findByPan = <Card extends { pan?: string }>(cards: readonly Card[], pan: string) =>
  cards.find((card) => card.pan === pan);

/** Drops the first card with the number. */
export function withoutPan(cards: readonly CardRecord[], pan: string): CardRecord[] {
  const dropped = findByPan(cards, pan);
  return cards.filter((card) => card !== dropped);
}
