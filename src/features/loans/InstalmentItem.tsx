import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { PanelContainer } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { LoanInstalment } from '#/models/LoanDetails';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { formatSum } from './loanTexts';

interface InstalmentItemProps {
  readonly item: LoanInstalment;
  readonly currency?: string;
}

type State = keyof typeof i18n.loan.payStatus;

const stateOf = ({ status = '' }: LoanInstalment): State =>
  Object.hasOwn(i18n.loan.payStatus, status) ? (status as State) : 'UNKNOWN';

/** One instalment of a loan, with its status. */
export function InstalmentItem({ item, currency }: InstalmentItemProps): ReactNode {
  const texts = i18n.loan;
  const { payDate, unpaid, paid, penalty, delayDayCount } = item;
  const state = stateOf(item);
  const isLate = delayDayCount !== undefined && delayDayCount >= 0;
  return (
    <PanelContainer hasShadow>
      <View style={styles.rows}>
        <RowDetailItemComponent
          title={texts.payDateInstalment}
          text={DateUtils.toLocaleDay(payDate, DateUtils.Formats.simpleDate)}
        />
        <RowDetailItemComponent title={texts.unpaidInstalment} text={formatSum(unpaid, currency)} />
        <RowDetailItemComponent title={texts.paidInstalment} text={formatSum(paid, currency)} />
        <RowDetailItemComponent title={texts.nextPenaltyAmount} text={formatSum(penalty, currency)} />
        <RowDetailItemComponent
          title={texts.delayDayCount}
          text={isLate ? `${delayDayCount} ${i18n.general.days}` : ' - '}
        />
        <RowDetailItemComponent
          type="BADGE"
          title={texts.instalmentStatus}
          text={texts.payStatus[state]}
          color={Colors.instalment[state]?.text}
          maxLength={30}
          spaceBetween
        />
      </View>
    </PanelContainer>
  );
}

// Each row has a margin above it. This takes back the margin of the first one.
const styles = StyleSheet.create({ rows: { marginTop: -12 } });
