import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { ThemeConfigs } from '#/app/ThemeConfigs';
import { CustomText } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { resolveMenuTitle } from '#/ui/menus/MenuUtils';
import { TIGHT_TEXT } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { useBadgeCount } from './Menu';
import { MenuBadge } from './MenuBadge';
import { MenuIcon } from '#/ui/menus/MenuIcon';

/** The tile of one service, in a grid with three to a row. */
export function MenuTile({ item }: { readonly item: ServerMenuItem }): ReactNode {
  const badgeCount = useBadgeCount(item.name);
  const isFirstSet = System.getInstance().themeConfig.menuIconVersion === 'V1';
  return (
    <View style={styles.tile}>
      <View style={[styles.disc, !isFirstSet && ThemeConfigs.isPro() && styles.filled]}>
        <MenuIcon item={item} size={isFirstSet ? 40 : 30} color={CustomerColors.menuIconColor} />
        <MenuBadge badgeCount={badgeCount} />
      </View>
      <CustomText kind="caption" numberOfLines={2} maxFontSizeMultiplier={TIGHT_TEXT} style={styles.title}>
        {resolveMenuTitle(item.title)}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  tile: { alignItems: 'center', paddingHorizontal: 8 },
  disc: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
  filled: { backgroundColor: Colors.menuIconBackground },
  title: { marginTop: 5, textAlign: 'center' },
}));
