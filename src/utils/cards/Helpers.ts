import { getReportCardsList } from './cardReport';
import {
  excludeCardFromRemovedFavouriteCards,
  getFavoriteCards,
  saveCardToRemovedCards,
} from './favoriteCards';
import { getUserCards } from './ownCards';
import { getBeforeLoginCardItems } from './savedCards';

/** What stands behind `CardUtils`, for screens that need one of the lists alone. */
export const Helpers = {
  getUserCards,
  getFavoriteCards,
  getBeforeLoginCardItems,
  getReportCardsList,
  saveCardToRemovedCards,
  excludeCardFromRemovedFavouriteCards,
} as const;
