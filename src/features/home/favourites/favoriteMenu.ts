import type { ServerMenuItem, ServerText } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import type { FavoriteMenuEntry } from '#/network/services/everydayServices';

export const MOST_FAVORITES = 4;

export const colorPalletIcon = [
  { name: 'darkGreen', color: '#02AA90' },
  { name: 'blue', color: '#5599FE' },
  { name: 'yellow', color: '#FFA726' },
  { name: 'green', color: '#5AD36F' },
  { name: 'orange', color: '#FD7B4E' },
  { name: 'lightBlue', color: '#05BED8' },
  { name: 'red', color: '#EF5350' },
  { name: 'purple', color: '#D84BA0' },
  { name: 'darkColor', color: '#80726C' },
  { name: 'darkPurple', color: '#AF6CEF' },
] as const;

/** Makes a service a favourite. Copies only those fields that the service has. */
export const toFavorite = (
  { name, icon, flowId, urlId, clientId }: ServerMenuItem,
  title: ServerText,
  color: string,
): FavoriteMenuEntry => ({
  name,
  icon,
  title,
  color,
  ...(flowId && { flowId }),
  ...(urlId && { urlId }),
  ...(clientId && { clientId }),
});

/** Changes the text of the current language only. */
export function changeTitle(title: ServerText, text: string): ServerText {
  if (typeof title === 'string') return text;
  return { ...title, [System.getInstance().themeConfig.localeSetting.currentLocale ?? '']: text };
}

type Menu = readonly ServerMenuItem[];
export type Favorites = readonly FavoriteMenuEntry[];

const isIn = (list: Menu, { name }: ServerMenuItem): boolean => list.some((item) => item.name === name);

/**
 * Splits the menu into the favourites to show and all other services. A favourite is only shown if its service is in
 * the menu. Web widgets are added to the menu late, or not at all if their list can't be loaded; other services may
 * need a newer app.
 */
export function arrange(menuItems: Menu, favorites: Favorites) {
  const shown = favorites.filter((favorite) => isIn(menuItems, favorite)).slice(0, MOST_FAVORITES);
  return { shown, rest: menuItems.filter((item) => !isIn(shown, item)) };
}

/** All favourites after the visible ones have changed. Hidden favourites keep their place. */
export function mergeHidden(favorites: Favorites, before: Favorites, after: Favorites): Favorites {
  const merged = [...after];
  favorites.forEach((favorite, place) => {
    if (!isIn(before, favorite) && !isIn(after, favorite)) merged.splice(place, 0, favorite);
  });
  return merged;
}
