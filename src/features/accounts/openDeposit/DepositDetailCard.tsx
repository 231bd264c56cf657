import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, CustomText, fact, FactList, ListRowContainer } from '#/kit/ui';
import { DepositUtils, StringUtils } from '#/kit/utils';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { factIfAny } from '#/ui/facts/facts';
import { themedStyles } from '#/ui/styles/themedStyles';
import { useAccounts } from '#/utils/accounts/useAccounts';
import { getCurrencyName } from '#/utils/text/amounts';
import { describeDuration, describeMinimum, payerOf } from './depositProducts';

interface DepositDetailCardProps {
  readonly product: DepositProduct;
  readonly onPress: () => void;
}

/** One of the kinds of deposit that the bank offers. */
export function DepositDetailCard({ product, onPress }: DepositDetailCardProps): ReactNode {
  const { depositTypeName, depositType, profitableDeposit, rate, transferable, withdrawable } = product;
  const texts = i18n.accountInfoScreen.openDeposit;
  const { deposits } = useAccounts();
  // True if the customer has no deposit that could pay for the new one, so that he could never complete the form.
  const lacksPayer =
    deposits.initialized &&
    Number(product.minimumApplicableAmount) > 0 &&
    DepositUtils.filterDeposits(deposits.data, payerOf(product)).length === 0;
  return (
    <ListRowContainer touchable={!lacksPayer} onPress={onPress}>
      <CustomText fontWeight="bold" style={styles.title}>
        {[depositTypeName, depositType].filter(Boolean).join(' - ')}
      </CustomText>
      <FactList
        facts={[
          fact(texts.duration, describeDuration(product)),
          fact(texts.minimumAmountForOpeningDeposit, describeMinimum(product)),
          factIfAny(
            texts.depositInterestRate,
            profitableDeposit ? rate && `${rate} ${i18n.depositRate.percent}` : texts.noProfit,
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
      {lacksPayer && (
        <CustomText kind="note" style={styles.lack}>
          {StringUtils.replacePlaceholders(texts.needsPayer, getCurrencyName(product.currency))}
        </CustomText>
      )}
    </ListRowContainer>
  );
}

const styles = themedStyles(() => ({
  title: { marginBottom: 5 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginTop: 10 },
  lack: { marginTop: 10 },
}));
