import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, Sheet, type SheetProps } from '#/kit/ui';
import type { CategoryTransaction } from '#/network/services/reportServices';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { TransactionFacts } from './TransactionFacts';

interface TransactionSheetProps extends SheetProps {
  readonly title: string;
  readonly transaction: CategoryTransaction;
  readonly currency?: string;
  readonly onShare: () => void;
}

export const TransactionSheet = ({
  sheet,
  title,
  transaction,
  currency,
  onShare,
}: TransactionSheetProps): ReactNode => (
  <Sheet
    sheet={sheet}
    title={title}
    buttons={
      <CustomButton
        title={i18n.share.share}
        iconSource={Icons.share}
        iconColor={Colors.white}
        backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
        onPress={onShare}
      />
    }
  >
    <TransactionFacts transaction={transaction} currency={currency} />
  </Sheet>
);
