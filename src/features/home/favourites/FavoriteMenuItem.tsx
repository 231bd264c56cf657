import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '#/kit/ui';
import type { FavoriteMenuEntry } from '#/network/services/everydayServices';
import { Constants } from '#/theme/Constants';
import { resolveMenuTitle } from '#/ui/menus/MenuUtils';
import { useBadgeCount } from '../Menu';
import { TIGHT_TEXT } from '#/ui/styles/grown';
import { MenuBadge } from '../MenuBadge';
import { FavoriteIcon } from './FavoriteIcon';
import { MOST_FAVORITES } from './favoriteMenu';

const DISC = Math.min(65, Math.max(60, (Constants.screenWidth / MOST_FAVORITES) * 0.8));

export function FavoriteMenuItem({ item }: { readonly item: FavoriteMenuEntry }): ReactNode {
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
        maxFontSizeMultiplier={TIGHT_TEXT}
        style={styles.title}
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
