import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomText } from '#/ui/CustomText';
import { grown, LARGEST_TEXT } from '#/ui/grown';
import { themedStyles } from '#/ui/themedStyles';
import { Tones } from '#/ui/tones';
import { StringUtils } from '#/utils/StringUtils';
import { currencyName } from './currencyName';

export interface AmountBadgeProps {
  readonly amount: number;
  readonly currency?: string;
  readonly isLarge?: boolean;
}

/** Money out in red with a minus, money in in green with a plus. */
export function AmountBadge({ amount, currency, isLarge = false }: AmountBadgeProps): ReactNode {
  const isOut = amount < 0;
  const color = isOut ? styles.out : styles.in;
  const size = isLarge && styles.largeText;
  return (
    <View style={[styles.badge, isLarge && styles.large, isOut ? styles.outBadge : styles.inBadge]}>
      <CustomText fontWeight="bold" maxFontSizeMultiplier={LARGEST_TEXT} style={[styles.text, size, color]}>
        {isOut ? '−' : '+'}
      </CustomText>
      <CustomText
        number
        fontWeight="bold"
        maxFontSizeMultiplier={LARGEST_TEXT}
        style={[styles.text, size, color]}
      >
        {StringUtils.separateNumberWithCommas(Math.abs(amount))}
      </CustomText>
      {currency ? (
        <CustomText maxFontSizeMultiplier={LARGEST_TEXT} style={[styles.currency, color]}>
          {currencyName(currency)}
        </CustomText>
      ) : null}
    </View>
  );
}

const styles = themedStyles(() => ({
  badge: {
    height: grown(26),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: grown(13),
  },
  large: { height: grown(44), gap: 6, paddingHorizontal: 20, borderRadius: grown(22) },
  outBadge: { backgroundColor: Colors.amountBadgeRed },
  inBadge: { backgroundColor: Colors.amountBadgeGreen },
  text: { fontSize: 14, lineHeight: 24 },
  largeText: { fontSize: 20, lineHeight: 35 },
  currency: { fontSize: 12, lineHeight: 20 },
  out: { color: Tones.wrongText },
  // The green of the palette is too pale to read on its own tint.
  in: { color: Tones.rightText },
}));
