import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { amountField, choiceField, dayField, numberField, textField } from '#/ui/filters/filterFields';
import { findMistake } from '../findMistake';

/** How the bank filters the sheets of a paper cheque book. Days are texts such as "2026-03-21". */
export interface SheetFilter {
  readonly sheetSerialNumber?: string;
  readonly status?: string;
  /** Finds only sheets whose status last changed on this day or later. */
  readonly fromDate?: string;
  readonly toDate?: string;
  readonly fromAmount?: string;
  readonly toAmount?: string;
  readonly description?: string;
}

interface Props extends FilterScreenProps<SheetFilter> {
  /** Hides the field for the status, since the list shows only sheets with one status. */
  readonly statusDisabled?: boolean;
}

const LONGEST_NUMBER = 30;

/** The form that filters the sheets of a paper cheque book. */
export class FilterChequeSheets extends BaseScreen<Props> {
  override render(): ReactNode {
    const { filterObject: filter, onPassFilterData, statusDisabled = false } = this.props;
    const texts = i18n.cheque;
    const { filterFromAmount, filterToAmount, filterDescription } = i18n.accountInfoScreen;
    return (
      <FilterForm<keyof SheetFilter>
        fields={{
          sheetSerialNumber: numberField(texts.serialNumber, filter.sheetSerialNumber, LONGEST_NUMBER),
          status: statusDisabled
            ? undefined
            : choiceField(texts.status, texts.oldChequeStatus, filter.status),
          fromDate: dayField(texts.lastChangeDateFrom, filter.fromDate, { opensAMonthAgo: true }),
          toDate: dayField(texts.lastChangeDateTo, filter.toDate),
          fromAmount: amountField(filterFromAmount, filter.fromAmount),
          toAmount: amountField(filterToAmount, filter.toAmount),
          description: textField(filterDescription, filter.description),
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
