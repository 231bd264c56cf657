import { type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { themedStyles } from '#/ui/styles/themedStyles';
import { useAccounts } from '#/utils/accounts/useAccounts';
import { type DepositChoice } from './DepositChoice';

/**
 * The balance of a deposit: from the shared account list if the deposit is in it, or else the balance that was passed
 * to the widget.
 */
export function DashboardBalance({
  selectedDeposit,
}: {
  readonly selectedDeposit: DepositChoice;
}): ReactNode {
  const { deposits } = useAccounts();
  const { balance, currency } =
    deposits.data.find(({ depositNumber }) => depositNumber === selectedDeposit.depositNumber) ??
    selectedDeposit;
  if (!Number(balance)) return null;
  return (
    <CustomText kind="note" fontWeight="bold" style={styles.text}>
      {`${i18n.dashboard.balance}: ${StringUtils.formatAmountWithCurrency(balance, currency)}`}
    </CustomText>
  );
}

const styles = themedStyles(() => ({ text: { marginBottom: 10 } }));
