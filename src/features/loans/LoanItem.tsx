import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { CustomText, Icon, LinkButton, PanelContainer, Touchable } from '#/kit/ui';
import { ComponentNames, DateUtils, PermissionUtils, Permissions } from '#/kit/utils';
import type { LoanRecord } from '#/models/LoanRecord';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { formatSum } from './loanTexts';
import { RecordHeader } from './RecordHeader';

type LoanAction = (item: LoanRecord) => void;

interface LoanItemProps {
  readonly item: LoanRecord;
  readonly onLoanItemPayClick: LoanAction;
  readonly onLoanItemSetAutomaticPaymentDepositNumberClick: LoanAction;
  readonly onLoanItemDetailClick: LoanAction;
}

const { componentCanBeDisplayed, userHasOneOfPermissions } = PermissionUtils;
const { PAY_LOAN, EPAYMENT_PAY_LOAN_BY_CARD } = Permissions;

/** A loan in the list, with what the customer can do about it. */
export function LoanItem(props: LoanItemProps): ReactNode {
  const { item, onLoanItemDetailClick: showDetails } = props;
  const { loanNumber, type, status, amount, currency, payCount, payable, hasDetail } = item;
  const texts = i18n.loan;
  const canPay = payable && userHasOneOfPermissions([PAY_LOAN, EPAYMENT_PAY_LOAN_BY_CARD]);
  const canChoosePayer = payable && componentCanBeDisplayed(ComponentNames.loanListItemAutoPaymentButton);
  const canSeeDetails = hasDetail && componentCanBeDisplayed(ComponentNames.loanDetailsButton);
  return (
    <PanelContainer hasShadow paddingHorizontal={0} paddingVertical={0}>
      <Touchable onPress={() => showDetails(item)} style={styles.facts}>
        <RecordHeader
          icon={Icons.menuIcons.loan.V1}
          title={`${texts.loanNumber}: ${Constants.LTR_CHAR}${loanNumber}`}
          text={`${textOf(texts.loanType, type)} - ${textOf(texts.loanStatus, status)}`}
        />
        <View style={styles.block}>
          <Row label={texts.loanAmount} value={formatSum(amount, currency)} isMain />
          <View style={styles.line} />
          <Row label={texts.payCount} value={String(payCount ?? '')} />
        </View>
        <Day label={texts.beginDate} time={item.beginDate} />
        <Day label={texts.endDate} time={item.endDate} />
      </Touchable>
      {(canPay || canChoosePayer || canSeeDetails) && (
        <View style={styles.actions}>
          {canPay && (
            <LinkButton
              icon={Icons.wallet}
              title={texts.pay}
              onPress={() => props.onLoanItemPayClick(item)}
            />
          )}
          {canChoosePayer && (
            <LinkButton
              icon={Icons.setting}
              title={texts.automaticPaymentDeposit}
              onPress={() => props.onLoanItemSetAutomaticPaymentDepositNumberClick(item)}
            />
          )}
          <View style={styles.fill} />
          {canSeeDetails && (
            <LinkButton
              icon={Icons.more}
              accessibilityLabel={texts.detail}
              onPress={() => showDetails(item)}
            />
          )}
        </View>
      )}
    </PanelContainer>
  );
}

interface RowProps {
  readonly label: string;
  readonly value: string;
  /** Marked with the colour of what was lent. */
  readonly isMain?: boolean;
}

const Row = ({ label, value, isMain = false }: RowProps): ReactNode => (
  <View style={styles.row}>
    {isMain && <View style={styles.mark} />}
    <CustomText kind="note" quiet style={styles.quiet}>{`${label}:`}</CustomText>
    <CustomText number fontWeight={isMain ? 'bold' : 'normal'} style={styles.value}>
      {value}
    </CustomText>
  </View>
);

const Day = ({ label, time }: { readonly label: string; readonly time?: number }): ReactNode => (
  <View style={styles.row}>
    <Icon icon={Icons.date} size={18} color={Tones.quiet} />
    <CustomText kind="note" quiet style={styles.quiet}>
      {label}
    </CustomText>
    <CustomText number style={styles.value}>
      {time === undefined ? '-' : DateUtils.toLocaleDay(time, DateUtils.Formats.simpleDate)}
    </CustomText>
  </View>
);

const styles = themedStyles(() => ({
  fill: { flex: 1 },
  facts: { gap: 8, padding: Constants.viewPadding, paddingBottom: 10 },
  quiet: { flexShrink: 1 },
  block: {
    gap: 8,
    marginTop: 4,
    padding: 10,
    borderRadius: 10,
    backgroundColor: Colors.screenBackgroundColor,
  },
  line: { height: 1, backgroundColor: Colors.divider },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  mark: { width: 8, height: 8, borderRadius: 2, backgroundColor: Colors.loan.paidAmount },
  value: { flexShrink: 0, marginStart: 'auto' },
  actions: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 15,
    marginHorizontal: Constants.viewPadding,
    borderTopWidth: 1,
    borderTopColor: Colors.divider,
  },
}));
