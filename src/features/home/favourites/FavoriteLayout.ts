import { Services } from '#/kit/utils';
import { type Favorites, mergeHidden } from './favoriteMenu';

const CATEGORY = 'favorite_menu';

/** The customer's favourites: as he has arranged them, and as the bank holds them. */
export class FavoriteLayout {
  /** As he has arranged them last; unset until the bank has said what it holds. */
  entries?: Favorites;
  private held?: Favorites;
  private saving?: Promise<void>;

  load = async (): Promise<void> => {
    const { data } = await Services.getFavorite({ category: CATEGORY });
    // A save would replace what the bank hasn't told.
    if (!Array.isArray(data.favoriteList)) throw new Error('The bank has named no favourites.');
    this.held = data.favoriteList;
    this.entries = data.favoriteList;
  };

  /** Of those in sight; what isn't offered now keeps its place. Fails when the bank doesn't take the latest order. */
  change = (before: Favorites, after: Favorites): Promise<void> => {
    this.entries = mergeHidden(this.entries ?? [], before, after);
    this.saving ??= this.save().finally(() => (this.saving = undefined));
    return this.saving;
  };

  /** One after the other, so that the latest order is the one that stays. */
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
