import type { RefObject } from 'react';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import type { ScreenView, TopBarActionButton } from './ScreenView';

/** A top bar button that opens the search of a `ScreenView` with `hasSearchView`. */
export const searchButton = (
  frame: RefObject<Pick<ScreenView, 'showSearchView'> | null>,
): TopBarActionButton => ({
  icon: Icons.generalMedium.search,
  tooltip: i18n.general.search,
  onPress: () => frame.current?.showSearchView(),
});
