import { type CachedList, emptyList } from '#/models/CachedList';
import { CardModel } from '#/models/CardModel';
import type { CardRecord } from '#/models/CardRecord';
import { SessionManager } from '#/network/SessionManager';
import { askForList, renew, tellAccounts } from '../accounts/accountStore';
import { cardSources, type CardSource } from './cardEnums';

const SLOTS = { user: 'userCards', favourite: 'favoriteSourceCards', beforeLogin: 'savedCards' } as const;
export type CardSlot = keyof typeof SLOTS;

export const getCachedCards = (source: CardSlot, model = CardModel.getInstance()): CachedList<CardRecord> =>
  model[SLOTS[source]] ?? emptyList();

/** Changes what is named and nothing else: a list that was never loaded still has to be. */
export function updateSlot(
  source: CardSlot,
  changes: Partial<CachedList<CardRecord>>,
  model = CardModel.getInstance(),
): void {
  const list = getCachedCards(source, model);
  const data = changes.data ? renew(list.data, changes.data, ({ pan }) => pan) : list.data;
  model[SLOTS[source]] = { ...list, ...changes, data };
  if (model.isHeld()) tellAccounts();
}

/** Whoever draws the list finds there how it went. What comes after the customer has left is nobody's. */
export async function loadSlot(source: CardSlot, ask: () => Promise<CardRecord[]>): Promise<void> {
  const model = CardModel.getInstance();
  updateSlot(source, { error: undefined, loading: true }, model);
  try {
    updateSlot(source, { data: await askForList(ask), initialized: true, loading: false }, model);
  } catch (error) {
    updateSlot(source, { error, loading: false }, model);
  }
}

/** Favourites first. One of them may be the customer's own: he kept it while his own were missing. */
export function getAllCachedCards(model = CardModel.getInstance()): CardRecord[] {
  const own = getCachedCards(cardSources.USER, model).data;
  const numbers = new Set(own.map(({ pan }) => pan));
  return [
    ...getCachedCards(cardSources.FAVOURITE, model).data.filter(({ pan }) => !numbers.has(pan)),
    ...own,
  ];
}

/**
 * One of the two lists, or both together. Without his favourites the customer still has his own cards, but without
 * these the favourites would look like all that he has.
 */
export function getAfterLoginCardsFromCache(source?: CardSource): CachedList<CardRecord> {
  if (source === cardSources.FAVOURITE) return getCachedCards(source);
  const own = getCachedCards(cardSources.USER);
  return source === cardSources.USER || !own.initialized ? own : { ...own, data: getAllCachedCards() };
}

/** What the customer has at hand: after login at the bank, before it on the device. */
export const getCards = (source?: CardSource): CachedList<CardRecord> =>
  SessionManager.isLogin() ? getAfterLoginCardsFromCache(source) : getCachedCards(cardSources.BEFORE_LOGIN);

export const findByPan = <Card extends { pan?: string }>(cards: readonly Card[], pan: string) =>
  cards.find((card) => card.pan === pan);

/** Drops the first card with the number. */
export function withoutPan(cards: readonly CardRecord[], pan: string): CardRecord[] {
  const dropped = findByPan(cards, pan);
  return cards.filter((card) => card !== dropped);
}
