import type { CachedList } from './CachedList';
import type { CardRecord } from './CardRecord';
import { SessionModel } from './SessionModel';
import type { TransferDestinationItem } from './TransferDestinationItem';

export class CardModel extends SessionModel {
  userCards?: CachedList<CardRecord>;
  favoriteSourceCards?: CachedList<CardRecord>;
  /** The cards that the device keeps for use before login. */
  savedCards?: CachedList<CardRecord>;
  /** Somebody shows which cards were asked for. */
  isReportShown = false;
  /** Card numbers in the customer's own order. */
  sortedCards?: readonly string[];
  sortedCardTransfer?: TransferDestinationItem[];
}
