import { type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { RadioMark } from './RadioMark';
import { themedStyles } from '../styles/themedStyles';

export interface RadioButtonProps {
  readonly title?: string;
  readonly selected?: boolean;
  readonly onOptionPress?: () => void;
  /** If given, the option takes the full width and has a button for editing it. */
  readonly onEditPress?: () => void;
  readonly selectedColor?: string;
  readonly color?: string;
  readonly fontWeight?: 'normal' | 'bold';
}

export const RadioButton = ({
  title,
  selected = false,
  onOptionPress,
  onEditPress,
  selectedColor,
  color = Colors.textDark,
  fontWeight = 'normal',
}: RadioButtonProps): ReactNode => {
  const option = (
    <Pressable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={onOptionPress}
      style={[styles.option, onEditPress && styles.fill]}
    >
      <RadioMark selected={selected} size={16} color={selectedColor} />
      <CustomText kind="note" fontWeight={fontWeight} style={[styles.title, { color }]}>
        {title}
      </CustomText>
    </Pressable>
  );
  if (!onEditPress) return option;
  return (
    <View style={styles.wide}>
      {option}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${i18n.general.edit} ${title ?? ''}`}
        hitSlop={7}
        onPress={onEditPress}
        style={styles.edit}
      >
        <Icon icon={Icons.generalMedium.addressEdit} size={20} color={CustomerColors.primaryShade} />
      </Pressable>
    </View>
  );
};

const styles = themedStyles(() => ({
  option: {
    flexShrink: 1,
    maxWidth: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginEnd: 15,
    paddingVertical: 5,
  },
  wide: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  title: { flexShrink: 1 },
  edit: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
}));
