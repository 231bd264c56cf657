import type { CachedList } from './CachedList';
import type { CardRecord, CardRequestReportItem } from './CardRecord';
import { SessionModel } from './SessionModel';
import type { TransferDestinationItem } from './TransferDestinationItem';

export class CardModel extends SessionModel {
  userCards?: CachedList<CardRecord>;
  favoriteSourceCards?: CachedList<CardRecord>;
  /** Numbers of favourites whose removal the bank hasn't answered yet: no list brings them back. */
  readonly leaving = new Set<string>();
  /** The cards that the device keeps for use before login. */
  savedCards?: CachedList<CardRecord>;
  /** The customer's requests for cards; unset until a screen has asked for them. */
  cardRequests?: readonly CardRequestReportItem[];
  /** Card numbers in the customer's own order. */
  sortedCards?: readonly string[];
  sortedCardTransfer?: TransferDestinationItem[];
}
