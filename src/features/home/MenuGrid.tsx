import { memo, type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { ThemeConfigs } from '#/app/ThemeConfigs';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomText } from '#/ui/CustomText';
import { resolveMenuTitle } from '#/ui/MenuUtils';
import { themedStyles } from '#/ui/themedStyles';
import { useBadgeCount } from './Menu';
import { MenuBadge } from './MenuBadge';
import { MenuIcon } from './MenuIcon';
import { openMenuItem } from './openMenuItem';

interface MenuGridProps {
  readonly menuItems: readonly ServerMenuItem[];
  readonly onPressExternalWidget: (item: ServerMenuItem) => void;
}

/** Every service that the customer may use, three to a row. */
export const MenuGrid = memo(function MenuGrid({
  menuItems,
  onPressExternalWidget,
}: MenuGridProps): ReactNode {
  return (
    <View style={styles.grid}>
      {menuItems.map((item, place) => (
        <Tile
          key={`${item.name} ${place}`}
          item={item}
          onPress={() => openMenuItem(item, onPressExternalWidget)}
        />
      ))}
    </View>
  );
});

function Tile({ item, onPress }: { readonly item: ServerMenuItem; readonly onPress: () => void }): ReactNode {
  const badgeCount = useBadgeCount(item.name);
  const isFirstSet = System.getInstance().themeConfig.menuIconVersion === 'V1';
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={[styles.disc, !isFirstSet && ThemeConfigs.isPro() && styles.filled]}>
        <MenuIcon item={item} size={isFirstSet ? 40 : 30} color={CustomerColors.menuIconColor} />
        <MenuBadge badgeCount={badgeCount} />
      </View>
      <CustomText numberOfLines={2} style={styles.title}>
        {resolveMenuTitle(item.title)}
      </CustomText>
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: Constants.screenWidth / 3, alignItems: 'center', marginBottom: 35, paddingHorizontal: 8 },
  pressed: { opacity: 0.5 },
  disc: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
  filled: { backgroundColor: Colors.menuIconBackground },
  title: { marginTop: 5, fontSize: 12, lineHeight: 20, textAlign: 'center' },
}));
