import { type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { CustomerColors } from '#/theme/CustomerColors';
import { isDark } from '#/theme/displaySetting';
import { Icons } from '#/theme/Icons';
import { detectInputIconType } from '#/utils/text/images';
import { Icon } from '../basics/Icon';

interface MenuIconProps {
  readonly item: ServerMenuItem;
  readonly size: number;
  readonly color: string;
  /**
   * Draws the solid icon, for white icons on a coloured background. If not set, the icon is an outline with a slight
   * tint inside.
   */
  readonly isFilled?: boolean;
}

const PICTURE = 35;

/**
 * The name of a menu entry's icon. If the entry opens a widget, the bank's list of widgets may have a newer icon than
 * the entry.
 */
function findIcon({ icon = '', clientId }: ServerMenuItem): string {
  const { widgetMenus } = System.getInstance().mivoServerConfigs;
  return (clientId && widgetMenus?.find((widget) => widget.clientId === clientId)?.icon) || icon;
}

export function MenuIcon({ item, size, color, isFilled = false }: MenuIconProps): ReactNode {
  const icon = findIcon(item);
  if (detectInputIconType(icon) !== 'name') {
    return <Image source={{ uri: icon }} resizeMode="contain" style={styles.picture} />;
  }
  const { menuIcons } = Icons;
  const glyphs = menuIcons[icon] ?? menuIcons[item.icon ?? ''] ?? menuIcons.widget;
  // Solid icons exist only in version V3 of the icon set.
  if (isFilled) return <Icon icon={glyphs.V3_FILL} size={size} color={color} resizable={false} />;
  const line = glyphs[System.getInstance().themeConfig.menuIconVersion ?? 'V3'];
  return (
    <View>
      <Icon icon={line} size={size} color={color} resizable={false} />
      {/* The solid icon has gaps where the outline has inner lines. Drawing the outline again closes them. */}
      <View style={[styles.over, { opacity: isDark() ? 0.3 : 0.1 }]}>
        <Icon icon={glyphs.V3_FILL} size={size} color={CustomerColors.primaryShade} resizable={false} />
        <Icon
          icon={line}
          size={size}
          color={CustomerColors.primaryShade}
          resizable={false}
          style={styles.over}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: PICTURE, height: PICTURE },
  over: { position: 'absolute', top: 0, start: 0 },
});
