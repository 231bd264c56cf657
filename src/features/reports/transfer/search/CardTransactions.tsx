import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import {
  checkAmounts,
  checkDays,
  daysBetween,
  endOfDay,
  firstOf,
  mostDays,
  readDay,
  startOfDay,
} from '#/ui/filters/checks';
import { amountField, cardField, choiceField, dayField, numberField } from '#/ui/filters/filterFields';
import { REPORT_URLS } from '../reportDescriptors';
import { openReport, readText, type SearchProps } from './openReport';

interface Props extends SearchProps {
  /** The card that was selected when the customer opened this search. */
  readonly panFromSlider?: string;
}

type Field =
  | 'pan'
  | 'opponentCardPan'
  | 'cardTransactionType'
  | 'fromAmount'
  | 'toAmount'
  | 'fromDate'
  | 'toDate'
  | 'referenceNumber';
type Values = { readonly [Name in Field]?: string };

/** The search for transactions of a card. */
export class CardTransactions extends BaseScreen<Props> {
  private readonly validations = (values: Values): string | undefined => {
    const { pan, opponentCardPan, fromDate, toDate, fromAmount, toAmount } = values;
    const texts = i18n.transferReport;
    const most = mostDays();
    return firstOf(
      checkDays(fromDate, toDate),
      fromDate &&
        toDate &&
        daysBetween(fromDate, toDate) > most &&
        i18n.exceptions.dateRangeValidation.replace('%DATE_RANGE%', String(most)),
      !(fromDate && toDate) && texts.registerDateRequired,
      checkAmounts(fromAmount, toAmount),
      !pan && texts.panRequired,
      pan === opponentCardPan && texts.pansMustNotBeSame,
    );
  };

  private readonly search = ({ opponentCardPan, fromDate = '', toDate = '', ...values }: Values): void =>
    openReport(
      this,
      {
        title: i18n.transfer.transferTypes.cardTransactions,
        url: REPORT_URLS.cardTransactions,
        icon: Icons.reportPayments,
      },
      {
        ...values,
        opponentCardPan: opponentCardPan && StringUtils.removeSeparators(opponentCardPan),
        fromDate: startOfDay(fromDate).getTime(),
        toDate: endOfDay(toDate, 0).getTime(),
      },
    );

  override render(): ReactNode {
    const { filteredRequestData: before = {}, panFromSlider } = this.props;
    const texts = i18n.transferReport;
    return (
      <FilterForm<Field>
        fields={{
          pan: cardField(texts.sourceCard, readText(before.pan) ?? panFromSlider),
          opponentCardPan: numberField(
            i18n.transfer.destinationTransfer,
            readText(before.opponentCardPan),
            16,
          ),
          cardTransactionType: choiceField(
            texts.transferType,
            texts.cardTransactionTypes,
            readText(before.cardTransactionType),
          ),
          fromAmount: amountField(texts.fromAmount, readText(before.fromAmount)),
          toAmount: amountField(texts.toAmount, readText(before.toAmount)),
          fromDate: dayField(texts.fromDate, readDay(before.fromDate), {
            opensAMonthAgo: true,
            required: true,
          }),
          toDate: dayField(texts.toDate, readDay(before.toDate), { required: true }),
          referenceNumber: numberField(texts.referenceNumber, readText(before.referenceNumber), 19),
        }}
        check={this.validations}
        onSearch={this.search}
      />
    );
  }
}
