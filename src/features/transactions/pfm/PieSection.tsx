import { type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, PieChart } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { fittingSize } from '#/ui/styles/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';
import { currencyName } from '../currencyName';
import { type Slice, toDegrees } from './categoryStatistics';

interface PieSectionProps {
  readonly slices: readonly Slice[];
  readonly total: number;
  readonly currency?: string;
}

export const RING = 240;
export const HOLE = 0.75;
/** The width for the total, which stands in the hole of the ring chart. */
const AMOUNT_WIDTH = RING * HOLE - 20;

/** The month's categories as a ring chart, with the total in the middle. */
export function PieSection({ slices, total, currency }: PieSectionProps): ReactNode {
  const digits = StringUtils.separateNumberWithCommas(Math.abs(total));
  return (
    <View style={styles.section}>
      <PieChart
        series={toDegrees(slices)}
        sliceColor={slices.map(({ colour }) => colour ?? Colors.screenBackgroundColor)}
        radius={RING}
        coverRadius={HOLE}
        ground={Colors.screenBackgroundColor}
      />
      <View style={styles.middle}>
        <CustomText kind="note" quiet maxFontSizeMultiplier={1.5}>
          {i18n.pfm.main.total}
        </CustomText>
        <CustomText
          number
          fontWeight="bold"
          resizable={false}
          style={[styles.total, { fontSize: fittingSize(digits, AMOUNT_WIDTH, 22) }]}
        >
          {digits}
        </CustomText>
        <CustomText kind="note" quiet maxFontSizeMultiplier={1.5}>
          {currencyName(currency)}
        </CustomText>
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  section: { width: RING, height: RING, alignSelf: 'center' },
  middle: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  total: { lineHeight: 36 },
}));
