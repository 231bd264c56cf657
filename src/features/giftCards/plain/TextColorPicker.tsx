import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

interface Props {
  /** The colour that the bank recommends for the chosen picture. */
  readonly defaultColor: string;
  readonly selectedColor: string;
  readonly setTextColor: (color: string) => void;
}

/** Lets the customer choose the colour of the text on a gift card. */
export function TextColorPicker({ defaultColor, selectedColor, setTextColor }: Props): ReactNode {
  const { color1, color2, color3, color4, color5 } = Colors.giftCardTextColor;
  const colors = new Set([defaultColor, color1, color2, color3, color4, color5]);
  return (
    <View role="radiogroup" aria-label={i18n.giftCard.textColor} style={styles.row}>
      {[...colors].map(
        (color, index) =>
          color && (
            <Pressable
              key={color}
              role="radio"
              aria-checked={color === selectedColor}
              accessibilityLabel={`${i18n.giftCard.textColor} ${index + 1}`}
              onPress={() => setTextColor(color)}
              style={[styles.ring, color === selectedColor && styles.selected]}
            >
              <View style={[styles.dot, { backgroundColor: color }]} />
            </Pressable>
          ),
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  ring: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: Colors.textDark },
  dot: { width: 30, height: 30, borderRadius: 15, borderWidth: 1, borderColor: Tones.hairline },
}));
