import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, DashView } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { TEXT_END } from '#/ui/styles/textEnd';
import { themedStyles } from '#/ui/styles/themedStyles';
import { formatSum, getTypedInputs, nameOf, type ServiceOrder } from './service';

interface RowProps {
  readonly label: string;
  readonly value?: string | number;
}

/** A label and its value, joined by dashes. */
export const SummaryRow = ({ label, value }: RowProps): ReactNode => (
  <View style={styles.row}>
    <CustomText kind="note" quiet style={styles.label}>
      {label}
    </CustomText>
    <View style={styles.dashes}>
      <DashView margin={0} />
    </View>
    <CustomText fontWeight="bold" style={styles.value}>
      {value}
    </CustomText>
  </View>
);

/** What is paid, to whom, and for which inputs. */
export function ServiceSummary(order: ServiceOrder): ReactNode {
  const { confirmData, formValues } = order;
  const { paymentType, paymentAmount } = i18n.thirdPartyPayments;
  return (
    <>
      <SummaryRow label={paymentType} value={StringUtils.separateNumberWithCommas(nameOf(confirmData))} />
      <SummaryRow label={paymentAmount} value={formatSum(confirmData)} />
      {getTypedInputs(order).map((input) => (
        <SummaryRow key={input.id} label={nameOf(input)} value={formValues[input.id]} />
      ))}
    </>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 40 },
  label: { flexShrink: 1 },
  dashes: { flexGrow: 1, flexBasis: 20 },
  value: { flexShrink: 1, textAlign: TEXT_END },
}));
