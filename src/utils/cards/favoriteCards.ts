import { AppConstants } from '#/app/AppConstants';
import { CardModel } from '#/models/CardModel';
import type { CardRecord } from '#/models/CardRecord';
import { User } from '#/models/User';
import { Services } from '#/network/Services';
import type { FavoriteRow } from '#/network/services/cardServices';
import { SessionManager } from '#/network/SessionManager';
import { storage } from '#/platform/storage';
import { noteChange, rename, tellAccounts } from '../accounts/accountStore';
import { inTurn } from '../inTurn';
import { cardSources } from './cardEnums';
import { findByPan, getAllCachedCards, getCachedCards, loadSlot, updateSlot, withoutPan } from './cardSlots';

const { REMOVED_FAVORITE_SOURCE_CARDS } = AppConstants.ASYNC_STORAGE_KEYS;
const { FAVOURITE } = cardSources;

interface RemovedCard {
  readonly pan: string;
}

/** Favourites that the customer has removed although the bank refused; the device leaves them out. */
async function readRemovedCards(): Promise<RemovedCard[]> {
  return JSON.parse((await storage.get(REMOVED_FAVORITE_SOURCE_CARDS)) ?? '[]') as RemovedCard[];
}

const changeRemovedCards = (change: (cards: RemovedCard[]) => RemovedCard[]): Promise<void> =>
  inTurn(REMOVED_FAVORITE_SOURCE_CARDS, async () =>
    storage.set(REMOVED_FAVORITE_SOURCE_CARDS, JSON.stringify(change(await readRemovedCards()))),
  );

export const saveCardToRemovedCards = (entry: RemovedCard): Promise<void> =>
  changeRemovedCards((cards) => [...cards, entry]);

/** A removal that ran twice has left two entries. */
export const excludeCardFromRemovedFavouriteCards = (pan: string): Promise<void> =>
  changeRemovedCards((cards) => cards.filter((card) => card.pan !== pan));

const createFavoriteCardObjects = (rows: readonly FavoriteRow[]): CardRecord[] =>
  rows.map(({ id, pan, ownerName, nickName, expireYear, expireMonth }) => ({
    id,
    pan,
    ownerName,
    nickname: nickName,
    expireYear,
    expireMonth,
  }));

export const getFavoriteCards = (): Promise<void> =>
  loadSlot(FAVOURITE, async () => {
    const { leaving } = CardModel.getInstance();
    const [{ data }, removed] = await Promise.all([
      Services.cardFavoriteList({ pans: [] }),
      // An unreadable note on removed cards must not hide all others.
      readRemovedCards().catch(() => []),
    ]);
    const gone = new Set(removed.map(({ pan }) => pan));
    return createFavoriteCardObjects(data).filter(({ pan }) => !gone.has(pan) && !leaving.has(pan));
  });

export async function saveNewCardAfterLogin(pan: string, ownerName: string): Promise<CardRecord> {
  const model = CardModel.getInstance();
  const { data } = await Services.saveCardFavorite({ pan, nickName: '', ownerName });
  const card: CardRecord = { id: String(data.id), pan, ownerName };
  // A removal may have failed meanwhile. Where the note of it can't be changed, the card is here until the next login.
  model.leaving.delete(pan);
  await excludeCardFromRemovedFavouriteCards(pan).catch(() => undefined);
  noteChange();
  // The customer may have sent it twice, when the first answer kept him waiting.
  const others = withoutPan(getCachedCards(FAVOURITE, model).data, pan);
  updateSlot(FAVOURITE, { data: [...others, card] }, model);
  return card;
}

/** Resolves with all cards. */
export async function setFavoriteCardNickname(
  { pan, ownerName, expireYear, expireMonth }: CardRecord,
  nickname: string,
): Promise<CardRecord[]> {
  const model = CardModel.getInstance();
  const request = { pan, nickName: nickname, ownerName, expireYear, expireMonth };
  const find = () => findByPan(getCachedCards(FAVOURITE, model).data, pan);
  await rename(find, nickname, () => Services.saveCardFavorite(request));
  return getAllCachedCards(model);
}

/** Own cards get their expiry from the bank alone. */
export async function updateSavedCardExpireDateAfterLogin(
  pan: string,
  expireYear: string,
  expireMonth: string,
): Promise<void> {
  const card = findByPan(getCachedCards(FAVOURITE).data, pan);
  if (!card || (card.expireYear === expireYear && card.expireMonth === expireMonth)) return;
  await Services.saveCardFavorite({
    pan,
    nickName: card.nickname,
    ownerName: card.ownerName,
    expireYear,
    expireMonth,
  });
  Object.assign(card, { expireYear, expireMonth });
  noteChange();
  tellAccounts();
}

/** Leaves the card out of the list at hand; `removeCardItem` tells the bank. */
export function removeSavedCardsAfterLogin(pan: string): CardRecord[] {
  updateSlot(FAVOURITE, { data: withoutPan(getCachedCards(FAVOURITE).data, pan) });
  return getAllCachedCards();
}

export async function removeCardItem(id: string | number, pan: string): Promise<void> {
  if (!SessionManager.isLogin()) return;
  const { leaving } = CardModel.getInstance();
  const { cif } = User.getInstance();
  leaving.add(pan);
  try {
    await Services.removeCardFavorite({ id });
  } catch {
    // The customer may have saved it again, or the phone have another owner by now, who keeps the same card.
    const isWanted = leaving.has(pan) && [undefined, cif].includes(User.getInstance().cif);
    if (isWanted) await saveCardToRemovedCards({ pan });
  }
  leaving.delete(pan);
  noteChange();
}
