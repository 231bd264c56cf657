import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, CustomText } from '#/kit/ui';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { ListRowContainer } from '#/ui/lists/ListRowContainer';
import { TEXT_END } from '#/ui/styles/textEnd';
import { themedStyles } from '#/ui/styles/themedStyles';
import { describeDuration, describeMinimum } from './depositProducts';

interface DepositDetailCardProps {
  readonly product: DepositProduct;
  readonly onPress: () => void;
}

/** One of the deposits that the bank offers. */
export function DepositDetailCard({ product, onPress }: DepositDetailCardProps): ReactNode {
  const { depositTypeName, depositType, profitableDeposit, rate, transferable, withdrawable } = product;
  const texts = i18n.accountInfoScreen.openDeposit;
  const rows = [
    [texts.duration, describeDuration(product)],
    [texts.minimumAmountForOpeningDeposit, describeMinimum(product)],
    [texts.depositInterestRate, profitableDeposit ? `${rate} ${i18n.depositRate.percent}` : texts.noProfit],
  ] as const;
  return (
    <ListRowContainer onPress={onPress}>
      <CustomText fontWeight="bold" style={styles.title}>
        {`${depositTypeName} - ${depositType}`}
      </CustomText>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <CustomText quiet style={styles.label}>
            {label}
          </CustomText>
          <CustomText style={styles.value}>{value}</CustomText>
        </View>
      ))}
      <View style={styles.badges}>
        <Badge
          type={transferable ? 'info' : 'error'}
          text={transferable ? texts.transferable : texts.nontransferable}
        />
        <Badge
          type={withdrawable ? 'info' : 'error'}
          text={withdrawable ? texts.withdrawable : texts.nonwithdrawable}
        />
      </View>
    </ListRowContainer>
  );
}

const styles = themedStyles(() => ({
  title: { marginBottom: 5 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 10 },
  label: { fontSize: 13, lineHeight: 24 },
  value: { flexShrink: 1, fontSize: 13, lineHeight: 24, textAlign: TEXT_END },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginTop: 10 },
}));
