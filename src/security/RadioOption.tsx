import type { ReactNode } from 'react';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomText } from '#/ui/CustomText';
import { themedStyles } from '#/ui/themedStyles';

export interface RadioOptionProps {
  readonly title: string;
  readonly selected: boolean;
  readonly onPress: () => void;
  readonly circleStyle?: StyleProp<ViewStyle>;
}

/** One of several choices that exclude each other. */
export function RadioOption({ title, selected, onPress, circleStyle }: RadioOptionProps): ReactNode {
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      aria-checked={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.circle, selected && styles.selected, circleStyle]}>
        {selected && <View style={styles.dot} />}
      </View>
      <CustomText style={styles.title}>{title}</CustomText>
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  row: { minHeight: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.6 },
  circle: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.textDark2,
    borderRadius: 10,
  },
  selected: { borderColor: CustomerColors.primary },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: CustomerColors.primary },
  title: { flexShrink: 1, fontSize: 14, lineHeight: 24 },
}));
