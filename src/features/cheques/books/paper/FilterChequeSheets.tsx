import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { findMistake } from '../findMistake';

/** By which the bank narrows the sheets of a paper book down. Days are texts such as "2026-03-21". */
export interface SheetFilter {
  readonly sheetSerialNumber?: string;
  readonly status?: string;
  /** When the status changed last. */
  readonly fromDate?: string;
  readonly toDate?: string;
  readonly fromAmount?: string;
  readonly toAmount?: string;
  readonly description?: string;
}

interface Props extends FilterScreenProps<SheetFilter> {
  /** The list is about one status alone. */
  readonly statusDisabled?: boolean;
}

/** Narrows the sheets of a paper book down. */
export class FilterChequeSheets extends BaseScreen<Props> {
  override render(): ReactNode {
    const { filterObject: filter, onPassFilterData, statusDisabled = false } = this.props;
    const texts = i18n.cheque;
    const { filterFromAmount, filterToAmount, filterDescription } = i18n.accountInfoScreen;
    return (
      <FilterForm<keyof SheetFilter>
        fields={{
          sheetSerialNumber: {
            kind: 'text',
            isNumber: true,
            maxLength: 30,
            title: texts.serialNumber,
            value: filter.sheetSerialNumber,
          },
          status: statusDisabled
            ? undefined
            : { kind: 'choice', title: texts.status, texts: texts.oldChequeStatus, value: filter.status },
          fromDate: {
            kind: 'date',
            isDay: true,
            opensAMonthAgo: true,
            title: texts.lastChangeDateFrom,
            value: filter.fromDate,
          },
          toDate: { kind: 'date', isDay: true, title: texts.lastChangeDateTo, value: filter.toDate },
          fromAmount: { kind: 'amount', title: filterFromAmount, value: filter.fromAmount },
          toAmount: { kind: 'amount', title: filterToAmount, value: filter.toAmount },
          description: { kind: 'text', title: filterDescription, value: filter.description },
        }}
        check={({ fromDate, toDate, fromAmount, toAmount }) =>
          findMistake({ days: [[fromDate, toDate]], amounts: [fromAmount, toAmount] })
        }
        onSearch={(wanted) =>
          onPassFilterData(statusDisabled ? { ...wanted, status: filter.status } : wanted, () =>
            this.navigationPop(),
          )
        }
      />
    );
  }
}
