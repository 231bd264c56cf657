import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Touchable } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { MonthlyStatement } from '#/network/apis/PfmApi';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { currencyName } from '../currencyName';

interface BarChartInfoSectionProps {
  readonly item: MonthlyStatement;
  readonly currency?: string;
  /** Opens the details of the month. */
  readonly onPress?: () => void;
}

/** Income and expense of the selected month. */
export function BarChartInfoSection({ item, currency, onPress }: BarChartInfoSectionProps): ReactNode {
  const { creditTransaction, debitTransaction } = i18n.accountInfoScreen;
  const sums = (
    <>
      <Sum
        name={debitTransaction}
        amount={item.totalDebitAmount}
        color={Colors.chartColors.expense}
        currency={currency}
      />
      <Sum
        name={creditTransaction}
        amount={item.totalCreditAmount}
        color={Colors.chartColors.income}
        currency={currency}
      />
    </>
  );
  if (!onPress) return <View style={styles.rows}>{sums}</View>;
  return (
    <Touchable onPress={onPress} style={styles.rows}>
      {sums}
    </Touchable>
  );
}

interface SumProps {
  readonly name: string;
  readonly amount: number;
  readonly color: string;
  readonly currency?: string;
}

const Sum = ({ name, amount, color, currency }: SumProps): ReactNode => (
  <View style={styles.row}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <CustomText kind="note">{name}</CustomText>
    <View style={styles.sum}>
      <CustomText number fontWeight="bold">
        {StringUtils.separateNumberWithCommas(amount)}
      </CustomText>
      <CustomText kind="caption">{currencyName(currency)}</CustomText>
    </View>
  </View>
);

const styles = themedStyles(() => ({
  rows: { gap: 4 },
  // With large letters income and expense don't fit side by side, so the second sum wraps to the next line.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 5 },
  dot: { width: 8, height: 8, marginEnd: 5, borderRadius: 4 },
  sum: { flexDirection: 'row', alignItems: 'center', gap: 5, marginStart: 'auto' },
}));
