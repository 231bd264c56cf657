import { type ReactNode } from 'react';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { Touchable } from '../basics/Touchable';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { veil } from '../styles/veil';

export interface ChoiceButtonProps {
  readonly title: string;
  readonly icon?: string;
  readonly selected: boolean;
  readonly onPress: () => void;
}

/** One of a few choices side by side. */
export function ChoiceButton({ title, icon, selected, onPress }: ChoiceButtonProps): ReactNode {
  const color = selected ? Colors.white : Colors.textDark;
  return (
    <Touchable
      accessibilityState={{ selected }}
      aria-pressed={selected}
      onPress={onPress}
      style={[styles.button, selected && styles.selected]}
    >
      {icon ? <Icon icon={icon} size={20} color={color} /> : null}
      <CustomText kind="note" numberOfLines={2} style={[styles.title, { color }]}>
        {title}
      </CustomText>
    </Touchable>
  );
}

const styles = themedStyles(() => ({
  button: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: Colors.screenBackgroundColor,
  },
  selected: { backgroundColor: veil(CustomerColors.primary, 0.12) },
  title: { flexShrink: 1, textAlign: 'center' },
}));
