import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { CustomButton, CustomText, fact, FactList, Foldable, Icon, Sheet, type SheetProps } from '#/kit/ui';
import type { BillCycleRecord } from '#/models/CreditDossier';
import { Pressable } from '#/platform/pressable';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { formatSum } from './loanTexts';

interface TotalBillProps extends SheetProps {
  readonly bill: BillCycleRecord;
}

/**
 * The sheet is high enough to show the amount to pay without scrolling. This amount is the last row before the fees.
 */
const HEIGHT = 0.6 * Constants.screenHeight;

/** The bill of one billing cycle of a credit card. */
export function TotalBill({ sheet, bill }: TotalBillProps): ReactNode {
  const [isOpen, setOpen] = useState(true);
  const { currency, fees = [] } = bill;
  const texts = i18n.creditDossier;
  const sum = (label: string, amount?: string | number) => fact(label, formatSum(amount, currency));
  return (
    <Sheet
      sheet={sheet}
      title={texts.totalBill}
      maxHeight={HEIGHT}
      buttons={<CustomButton title={i18n.general.close} onPress={sheet.dismiss} />}
    >
      <FactList
        look="dashes"
        facts={[
          sum(texts.currentBillTransaction, bill.amount),
          sum(texts.feePaidAmount, bill.feePaidAmount),
          sum(texts.payedAmount, bill.payedAmount),
          sum(texts.preDebitAmount, bill.preDebitAmount),
          sum(texts.withdrawableAmount, bill.withdrawableAmount),
        ]}
      />
      {fees.length > 0 && (
        <>
          <Pressable
            accessibilityRole="button"
            aria-expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
            style={styles.header}
          >
            <Icon icon={isOpen ? Icons.upSmall : Icons.downSmall} size={16} color={Tones.quiet} />
            <CustomText kind="note">{texts.fees}</CustomText>
          </Pressable>
          <Foldable isOpen={isOpen}>
            <View style={styles.fees}>
              <FactList
                look="dashes"
                facts={fees.map(({ type, amount }) => sum(textOf(texts.feeType, type), amount))}
              />
            </View>
          </Foldable>
        </>
      )}
    </Sheet>
  );
}

const styles = themedStyles(() => ({
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  fees: { paddingStart: 20 },
}));
