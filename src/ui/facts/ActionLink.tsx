import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

interface Props {
  readonly icon: string;
  readonly title: string;
  readonly isDangerous?: boolean;
  readonly disabled?: boolean;
  readonly onPress: () => void;
}

/** Something to do about a record, at the foot of its panel. */
export function ActionLink({
  icon,
  title,
  isDangerous = false,
  disabled = false,
  onPress,
}: Props): ReactNode {
  const shade = isDangerous ? Tones.wrongText : CustomerColors.primaryShade;
  const color = disabled ? Tones.quiet : shade;
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <Icon icon={icon} size={18} color={color} />
      <CustomText fontWeight="bold" style={[styles.title, { color }]}>
        {title}
      </CustomText>
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  pressed: { opacity: 0.6 },
  title: { fontSize: 12, lineHeight: 20 },
}));
