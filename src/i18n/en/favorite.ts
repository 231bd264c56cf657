export const favorite = {
  addToFavorite: 'Add to favorites',
  removeFromFavorite: 'Remove from favorites',
  removeFromFavoriteMessage: 'Are you sure to remove "{0}" from favorites?',
  dropHere: 'Drop Here',
  maximumOverheadError: 'Maximum four item can be added to the favorites',
  title: 'Title',
  selectColor: 'Select color',
  guideFavorites:
    'For adding an item into "Favorites", hold finger on an item and drag it to the "Favorites"',
  emptyFavoriteListText: 'Drag your favorite services in this section',
  errorFavoriteTitle: 'Enter a title for the item.',
};
