import { Services } from '#/kit/utils';
import { type Favorites, mergeHidden } from './favoriteMenu';

const CATEGORY = 'favorite_menu';

/** The customer's favourites, both in his latest order and as they are saved at the bank. */
export class FavoriteLayout {
  /** The favourites in the customer's latest order; `undefined` until the bank has answered. */
  entries?: Favorites;
  private held?: Favorites;
  private saving?: Promise<void>;

  load = async (): Promise<void> => {
    const { data } = await Services.getFavorite({ category: CATEGORY });
    // Without this error, the next save would overwrite favourites that the app doesn't know.
    if (!Array.isArray(data.favoriteList)) throw new Error('The bank has named no favourites.');
    this.held = data.favoriteList;
    this.entries = data.favoriteList;
  };

  /**
   * Changes the visible favourites. Those whose service isn't offered now keep their place. Rejects if the bank refuses
   * the latest change.
   */
  change = (before: Favorites, after: Favorites): Promise<void> => {
    this.entries = mergeHidden(this.entries ?? [], before, after);
    this.saving ??= this.save().finally(() => (this.saving = undefined));
    return this.saving;
  };

  /**
   * Sends one save after the other, so that the bank keeps the order in which the customer has arranged his favourites
   * last.
   */
  private async save(): Promise<void> {
    while (this.entries && this.entries !== this.held) {
      const layout = this.entries;
      try {
        await Services.saveAndDeleteFavorite({ category: CATEGORY, version: 1, layout });
        this.held = layout;
      } catch (error) {
        if (layout !== this.entries) continue;
        this.entries = this.held && [...this.held];
        this.held = this.entries;
        throw error;
      }
    }
  }
}
