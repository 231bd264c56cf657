import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { System } from '#/app/System';
import type { FavoriteMenuEntry } from '#/network/services/everydayServices';
import { Colors } from '#/theme/Colors';
import { MenuIcon } from '#/ui/menus/MenuIcon';
import { colorPalletIcon } from './favoriteMenu';

interface FavoriteIconProps {
  readonly item: FavoriteMenuEntry;
  readonly size?: number;
}

/** The service's icon on a disc, in the colour that the customer has chosen. */
export function FavoriteIcon({ item, size = 60 }: FavoriteIconProps): ReactNode {
  const color = colorPalletIcon.find(({ name }) => name === item.color)?.color;
  const isRing = System.getInstance().themeConfig.menuIconVersion === 'V1';
  const disc = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View
      style={[styles.disc, disc, isRing ? [styles.ring, { borderColor: color }] : { backgroundColor: color }]}
    >
      <MenuIcon
        item={item}
        size={isRing ? 35 : 30}
        color={isRing ? (color ?? Colors.textDark) : Colors.white}
        isFilled={!isRing}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 2, backgroundColor: '#FFFFFF' },
});
