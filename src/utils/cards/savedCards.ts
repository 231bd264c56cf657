import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import type { CardRecord } from '#/models/CardRecord';
import { storage } from '#/platform/storage';
import { inTurn } from '../inTurn';
import { cardSources } from './cardEnums';
import { findByPan, getCachedCards, loadSlot, updateSlot, withoutPan } from './cardSlots';

const { CARD_ITEMS } = AppConstants.ASYNC_STORAGE_KEYS;
const { BEFORE_LOGIN } = cardSources;

const parse = (text: string | null) => JSON.parse(text ?? '[]') as CardRecord[];

const hold = (data: CardRecord[]): void => updateSlot(BEFORE_LOGIN, { data, initialized: true });

/** Loads the cards that are kept on the device for use before login. */
export const loadSavedCards = (): Promise<void> =>
  loadSlot(BEFORE_LOGIN, () => inTurn(CARD_ITEMS, async () => parse(await storage.get(CARD_ITEMS))));

/** Changes the cards on the device. If they can't be read, the change fails, so that nothing is overwritten. */
const changeSavedCards = (change: (cards: CardRecord[]) => CardRecord[]): Promise<CardRecord[]> =>
  inTurn(CARD_ITEMS, async () => {
    const cards = change(parse(await storage.get(CARD_ITEMS)));
    await storage.set(CARD_ITEMS, JSON.stringify(cards));
    hold(cards);
    return getCachedCards(BEFORE_LOGIN).data;
  });

/** The code in the message tells the support staff which step has failed. */
const failAt = (code: string) => (): never => {
  throw new Error(`${i18n.exceptions.general_error} / code: ${code}`);
};

/** Saves a card on the device. If that fails, the error's message is a text for the customer. */
export const saveNewCardBeforeLogin = (pan: string, ownerName: string): Promise<CardRecord> =>
  inTurn(CARD_ITEMS, async () => {
    const text = await storage.get(CARD_ITEMS).catch(failAt('03'));
    const cards = await Promise.resolve(text).then(parse).catch(failAt('01'));
    if (findByPan(cards, pan)) throw new Error(i18n.paymentScreen.duplicateCard);
    const card: CardRecord = { id: String(new Date()), pan, ownerName };
    cards.push(card);
    await storage.set(CARD_ITEMS, JSON.stringify(cards)).catch(failAt('02'));
    hold(cards);
    return card;
  });

const changeSavedCard = (pan: string, changes: Partial<CardRecord>): Promise<CardRecord[]> =>
  changeSavedCards((cards) => cards.map((card) => (card.pan === pan ? { ...card, ...changes } : card)));

export const setNicknameCardsBeforeLogin = (pan: string, nickname: string): Promise<CardRecord[]> =>
  changeSavedCard(pan, { nickname });

export const updateSavedCardExpireDateBeforeLogin = (
  pan: string,
  expireYear: string,
  expireMonth: string,
): Promise<CardRecord[]> => changeSavedCard(pan, { expireYear, expireMonth });

export const removeSavedCardsBeforeLogin = (pan: string): Promise<CardRecord[]> =>
  changeSavedCards((cards) => withoutPan(cards, pan));
