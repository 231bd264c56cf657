import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '#/kit/ui';
import type { FavoriteMenuEntry } from '#/network/services/everydayServices';
import { Constants } from '#/theme/Constants';
import { resolveMenuTitle } from '#/ui/menus/MenuUtils';
import { useBadgeCount } from '../Menu';
import { fitName, fitTogether, type NameFit } from '#/ui/styles/fittingSize';
import { MenuBadge } from '../MenuBadge';
import { FavoriteIcon } from './FavoriteIcon';
import { MOST_FAVORITES } from './favoriteMenu';

const DISC = Math.min(65, Math.max(60, (Constants.screenWidth / MOST_FAVORITES) * 0.8));

export const fitFavorites = (items: readonly FavoriteMenuEntry[]): NameFit =>
  fitTogether(items.map(({ title }) => fitName(resolveMenuTitle(title), DISC + 8, 12, 10)));

interface FavoriteMenuItemProps {
  readonly item: FavoriteMenuEntry;
  /** The text size and layout with which all names in the row fit. */
  readonly fit: NameFit;
}

export function FavoriteMenuItem({ item, fit }: FavoriteMenuItemProps): ReactNode {
  const badgeCount = useBadgeCount(item.name);
  return (
    <View style={styles.tile}>
      <View>
        <FavoriteIcon item={item} size={DISC} />
        <MenuBadge badgeCount={badgeCount} />
      </View>
      <CustomText
        kind="caption"
        fontWeight="bold"
        numberOfLines={1}
        maxFontSizeMultiplier={fit.most}
        style={[styles.title, { fontSize: fit.fontSize }]}
      >
        {resolveMenuTitle(item.title)}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { height: 120, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  title: { marginVertical: 5, textAlign: 'center' },
});
