import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';

/** Dates are milliseconds as texts, amounts are digits without separators. */
export interface BillTransactionFilter {
  readonly fromDate?: string;
  readonly toDate?: string;
  readonly fromAmount?: string;
  readonly toAmount?: string;
}

/** The filter for the transactions of a credit card's billing cycle. */
export class TransactionListFilter extends BaseScreen<FilterScreenProps<BillTransactionFilter>> {
  override render(): ReactNode {
    const { filterObject: filter, onPassFilterData } = this.props;
    const texts = i18n.creditDossier;
    return (
      <FilterForm
        fields={{
          fromDate: {
            kind: 'date',
            title: texts.fromTransactionDate,
            value: filter.fromDate,
            opensAMonthAgo: true,
          },
          toDate: { kind: 'date', title: texts.toTransactionDate, value: filter.toDate },
          fromAmount: { kind: 'amount', title: texts.fromTransactionAmount, value: filter.fromAmount },
          toAmount: { kind: 'amount', title: texts.toTransactionAmount, value: filter.toAmount },
        }}
        onSearch={(values) => onPassFilterData(values, () => this.navigationPop())}
      />
    );
  }
}
