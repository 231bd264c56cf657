import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, CustomText } from '#/kit/ui';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { FactList } from '#/ui/facts/FactList';
import { fact } from '#/ui/facts/facts';
import { ListRowContainer } from '#/ui/lists/ListRowContainer';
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
  return (
    <ListRowContainer onPress={onPress}>
      <CustomText fontWeight="bold" style={styles.title}>
        {`${depositTypeName} - ${depositType}`}
      </CustomText>
      <FactList
        facts={[
          fact(texts.duration, describeDuration(product)),
          fact(texts.minimumAmountForOpeningDeposit, describeMinimum(product)),
          fact(
            texts.depositInterestRate,
            profitableDeposit ? `${rate} ${i18n.depositRate.percent}` : texts.noProfit,
          ),
        ]}
      />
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
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginTop: 10 },
}));
