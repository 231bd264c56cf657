import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Icon, openSheet, PanelContainer, Sheet, type SheetProps } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import { Pressable } from '#/platform/pressable';
import { Icons } from '#/theme/Icons';
import { hasBalance } from '#/ui/accounts/accountRecords';
import { lineSize } from '#/ui/styles/fittingSize';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

interface CloseDepositAmountProps {
  readonly depositItem: DepositRecord;
  readonly totalAmount: number;
}

const Explanation = ({ sheet }: SheetProps): ReactNode => {
  const { modalTitle, settlingModalInfo } = i18n.accountInfoScreen.closeDeposit;
  return (
    <Sheet sheet={sheet} title={modalTitle}>
      <CustomText>{settlingModalInfo}</CustomText>
    </Sheet>
  );
};

/** Shows the deposit's balance, and what is paid out. */
export function CloseDepositAmount({ depositItem, totalAmount }: CloseDepositAmountProps): ReactNode {
  const { depositNumber: numberTitle, settlingAmount, modalTitle } = i18n.accountInfoScreen.closeDeposit;
  const { title, depositNumber, currency } = depositItem;
  const total = StringUtils.formatAmountWithCurrency(totalAmount, currency);
  return (
    <>
      <PanelContainer hasMargin={false} hasShadow>
        <CustomText kind="heading" fontWeight="bold" style={styles.title}>
          {title}
        </CustomText>
        <RowDetailItemComponent title={numberTitle} text={depositNumber} />
        {hasBalance(depositItem) && (
          <RowDetailItemComponent
            title={i18n.accountInfoScreen.withdrawableBalance}
            text={StringUtils.formatAmountWithCurrency(depositItem.balance, currency)}
          />
        )}
      </PanelContainer>
      <View style={styles.amount}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${settlingAmount}, ${modalTitle}`}
          hitSlop={12}
          onPress={() => openSheet(Explanation)}
          style={styles.label}
        >
          <CustomText kind="note" quiet>
            {settlingAmount}
          </CustomText>
          <Icon icon={Icons.infoBorder} size={18} color={Tones.quiet} />
        </Pressable>
        <CustomText number fontWeight="bold" style={[styles.value, { fontSize: lineSize(total, 20) }]}>
          {total}
        </CustomText>
      </View>
    </>
  );
}

const styles = themedStyles(() => ({
  title: { marginBottom: 5 },
  amount: { alignItems: 'center', gap: 5 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { lineHeight: 35 },
}));
