import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Icon } from '#/kit/ui';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly name: string;
  readonly color: string;
  readonly isSelected: boolean;
  /** Radius of the area that can be pressed, in points. */
  readonly radius: number;
  readonly onColorPress: (color: string) => void;
}

/** One of the colours to choose from. */
export function ColorItem({ name, color, isSelected, radius, onColorPress }: Props): ReactNode {
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      accessibilityLabel={`${i18n.favorite.selectColor} ${name}`}
      onPress={() => onColorPress(color)}
      style={[styles.place, { maxWidth: 2 * radius, height: 2 * radius }, isSelected && styles.selected]}
    >
      <View style={[styles.dot, { width: radius, height: radius, backgroundColor: color }]} />
      {isSelected && <Icon icon={Icons.tick} size={20} color={Colors.textDark} resizable={false} />}
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  place: { flex: 1, alignItems: 'center', paddingTop: 6, gap: 2, borderRadius: 8 },
  selected: { backgroundColor: Colors.lightGray },
  dot: { borderRadius: 30 },
}));
