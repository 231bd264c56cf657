import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  openSheet,
  type Page,
  PagedList,
  type PageRequest,
  PanelContainer,
  ScreenView,
  Sheet,
  type SheetProps,
} from '#/kit/ui';
import { DateUtils, Services } from '#/kit/utils';
import type { LoanDetails, LoanInstalment } from '#/models/LoanDetails';
import type { LoanRecord } from '#/models/LoanRecord';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { AccountDataRow } from '#/ui/accounts/AccountDataRow';
import { InstalmentItem } from './InstalmentItem';
import { formatSum } from './loanTexts';

interface Props {
  readonly loanItem: Pick<LoanRecord, 'loanNumber' | 'beginDate' | 'endDate'>;
  /** With the first page of the instalments. */
  readonly loanDetails: LoanDetails;
}

type Fact = readonly [label: string, value: string | number | undefined, icon?: string];

const LIST_HEIGHT = 0.8;

interface InstalmentsProps extends SheetProps {
  readonly loanNumber: string;
  readonly currency?: string;
  readonly start: Page<LoanInstalment>;
  readonly onLoad: (held: Page<LoanInstalment>) => void;
}

function Instalments({ sheet, loanNumber, currency, start, onLoad }: InstalmentsProps): ReactNode {
  const load = async ({ offset, length }: PageRequest): Promise<Page<LoanInstalment>> => {
    const { data } = await Services.loanDetails({ loanNumber, offset, length });
    return { items: data.rows };
  };
  return (
    <Sheet
      sheet={sheet}
      title={i18n.loan.instalments}
      backgroundColor={Colors.screenBackgroundColor}
      padding={0}
      scrolls={false}
    >
      <View style={{ height: LIST_HEIGHT * Constants.screenHeight }}>
        <PagedList
          load={load}
          start={start}
          onLoad={onLoad}
          // Several may be due on one day.
          keyOf={(instalment) => JSON.stringify(instalment)}
          renderItem={(item) => <InstalmentItem item={item} currency={currency} />}
        />
      </View>
    </Sheet>
  );
}

/** How far a loan is paid back, and its instalments. */
export class LoanDetailScreen extends BaseScreen<Props> {
  /** Grows while the customer reads on, also from one opening of the sheet to the next. */
  private instalments: Page<LoanInstalment> = {
    items: this.props.loanDetails.rows,
    total: this.props.loanDetails.totalRecordCount,
  };

  onInstalmentsViewClick = (): void =>
    void openSheet(Instalments, {
      loanNumber: this.props.loanItem.loanNumber,
      currency: this.props.loanDetails.currency,
      start: this.instalments,
      onLoad: (held) => (this.instalments = held),
    });

  private describe(): readonly (readonly Fact[])[] {
    const texts = i18n.loan;
    const { loanItem, loanDetails } = this.props;
    const { paid, unpaid, maturedUnpaid, currency, CBLoanNumber, ...details } = loanDetails;
    const day = (time?: number) =>
      time === undefined ? '-' : DateUtils.toLocaleDay(time, DateUtils.Formats.simpleDate8);
    const sum = (amount?: string | number) => formatSum(amount, currency);
    const { totalPaidPenaltyAmount: paidPenalty, automaticPaymentDepositNumber: payer } = details;
    return [
      [
        [texts.beginDate, day(loanItem.beginDate), Icons.date],
        [texts.endDate, day(loanItem.endDate), Icons.date],
      ],
      [
        [texts.totalPaidAmount, sum(paid?.totalAmount)],
        [texts.totalExpiredUnPaidAmount, sum(maturedUnpaid?.totalAmount)],
        [texts.totalUnPaidAmount, sum(unpaid?.totalAmount)],
      ],
      [
        [texts.totalPaidCount, paid?.count],
        [texts.totalExpiredUnPaidCount, maturedUnpaid?.count],
        [texts.totalUnPaidCount, unpaid?.count],
        [texts.discountAmount, sum(details.discount)],
        [texts.payAmountForFreeCreditFile, sum(details.payAmountForFreeCreditFile)],
        [texts.penaltyAmount, sum(details.penalty)],
        ...(paidPenalty === undefined || paidPenalty === ''
          ? []
          : [[texts.totalPaidPenaltyAmount, sum(paidPenalty)] as const]),
        [texts.CBLoanNumber, CBLoanNumber],
        ...(payer ? [[texts.automaticPaymentDepositNumber, `${Constants.LTR_CHAR}${payer}`] as const] : []),
      ],
    ];
  }

  override render(): ReactNode {
    const { loan, showInstalments } = i18n.loan;
    const { loanItem, loanDetails } = this.props;
    return (
      <ScreenView
        title={`${loan} ${Constants.LTR_CHAR}${loanItem.loanNumber}`}
        paddingHorizontal={0}
        footerButtons={
          loanDetails.rows?.length
            ? [{ text: showInstalments, icon: Icons.upSmall, onPress: this.onInstalmentsViewClick }]
            : undefined
        }
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {this.describe().map((facts, index) => (
            <PanelContainer key={index} hasShadow paddingVertical={5}>
              {facts.map(([label, value, icon]) => (
                <AccountDataRow key={label} label={label} value={value ?? '-'} icon={icon} />
              ))}
            </PanelContainer>
          ))}
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: { paddingTop: 5 } });
