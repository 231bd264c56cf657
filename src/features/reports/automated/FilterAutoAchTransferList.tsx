import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { checkAmounts } from '#/ui/filters/checks';
import { amountField, choiceField, ibanField, numberField, textField } from '#/ui/filters/filterFields';
import { type AchTransactionFilter, getStatusTexts } from './achTransactionFilter';

interface Props extends FilterScreenProps<AchTransactionFilter> {
  readonly fromReportScreen?: boolean;
}

/** The filter for the payments of one order to other banks. */
export class FilterAutoAchTransferList extends BaseScreen<Props> {
  override render(): ReactNode {
    const { filterObject: filter, fromReportScreen = false, onPassFilterData } = this.props;
    const { transferReport: report, accountInfoScreen } = i18n;
    const texts = i18n.transfer.automateTransfer;
    const status = choiceField(texts.status, getStatusTexts(), filter.status ?? 'ALL');
    return (
      <FilterForm<keyof AchTransactionFilter>
        fields={
          fromReportScreen
            ? {
                destinationIbanNumber: ibanField(report.destinationIbanNumber, filter.destinationIbanNumber),
                destinationOwnerName: textField(
                  report.achDestinationNameFamily,
                  filter.destinationOwnerName,
                  28,
                ),
                description: textField(report.filterNote, filter.description, 150),
                fromTransactionAmount: amountField(
                  accountInfoScreen.filterFromAmount,
                  filter.fromTransactionAmount,
                ),
                toTransactionAmount: amountField(
                  accountInfoScreen.filterToAmount,
                  filter.toTransactionAmount,
                ),
                status,
                factorNumber: numberField(texts.referenceNumber, filter.factorNumber),
              }
            : { status }
        }
        check={(values) => checkAmounts(values.fromTransactionAmount, values.toTransactionAmount)}
        onSearch={({ status: chosen, ...values }) =>
          onPassFilterData({ ...values, ...(chosen !== 'ALL' && { status: chosen }) }, () =>
            this.navigationPop(),
          )
        }
      />
    );
  }
}
