import type { CachedList } from './CachedList';
import type { CardRecord, CardRequestReportItem } from './CardRecord';
import { SessionModel } from './SessionModel';
import type { TransferDestinationItem } from './TransferDestinationItem';

export class CardModel extends SessionModel {
  userCards?: CachedList<CardRecord>;
  favoriteSourceCards?: CachedList<CardRecord>;
  /**
   * Numbers of favourite cards that are being removed. Lists that the bank sends meanwhile still contain them, but they
   * must not be shown again.
   */
  readonly leaving = new Set<string>();
  /** The cards that the phone stores for use before the login. */
  savedCards?: CachedList<CardRecord>;
  /** The customer's requests for new cards; undefined until a screen has loaded them. */
  cardRequests?: readonly CardRequestReportItem[];
  /** Card numbers in the order that the customer has chosen. */
  sortedCards?: readonly string[];
  sortedCardTransfer?: TransferDestinationItem[];
}
