import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import type { FilterField } from '#/ui/lists/FilterForm';
import { findMistake } from '../findMistake';
import { BankPicker } from './BankPicker';
import type { DepositedFilter } from './depositedFilter';
import { OrderButtons } from './OrderButtons';

/** Narrows the cheques that were handed in down, and puts them in order. */
export class FilterTransferredSheets extends BaseScreen<FilterScreenProps<DepositedFilter>> {
  private day(title: string, name: keyof DepositedFilter): FilterField {
    const value = this.props.filterObject[name];
    return { kind: 'date', title, value, isDay: true, opensAMonthAgo: name.startsWith('from') };
  }

  override render(): ReactNode {
    const { filterObject: filter, onPassFilterData } = this.props;
    const texts = i18n.cheque;
    const { filterFromAmount, filterToAmount, filterSorting } = i18n.accountInfoScreen;
    return (
      <FilterForm<keyof DepositedFilter>
        fields={{
          fromNumber: {
            kind: 'text',
            isNumber: true,
            title: texts.fromSerialNumber,
            value: filter.fromNumber,
          },
          toNumber: { kind: 'text', isNumber: true, title: texts.toSerialNumber, value: filter.toNumber },
          fromBalance: { kind: 'amount', title: filterFromAmount, value: filter.fromBalance },
          toBalance: { kind: 'amount', title: filterToAmount, value: filter.toBalance },
          order: {
            kind: 'input',
            title: filterSorting,
            render: (ref) => <OrderButtons ref={ref} defaultValue={filter.order} />,
          },
          status: {
            kind: 'choice',
            title: texts.status,
            texts: texts.transferredSheetStatus,
            value: filter.status,
          },
          orderMethod: {
            kind: 'choice',
            title: texts.filterOrderBy,
            texts: texts.transferredSheetOrderMethod,
            value: filter.orderMethod,
          },
          bank: {
            kind: 'input',
            title: texts.issueBank,
            render: (ref) => <BankPicker ref={ref} title={texts.issueBank} defaultValue={filter.bank} />,
          },
          fromPassDate: this.day(texts.chequeFromPassDate, 'fromPassDate'),
          toPassDate: this.day(texts.chequeToPassDate, 'toPassDate'),
          fromRegisterDate: this.day(texts.chequeFromRegisterDate, 'fromRegisterDate'),
          toRegisterDate: this.day(texts.chequeToRegisterDate, 'toRegisterDate'),
          fromDueDate: this.day(texts.chequeFromDueDate, 'fromDueDate'),
          toDueDate: this.day(texts.chequeToDueDate, 'toDueDate'),
        }}
        check={(wanted) =>
          findMistake({
            days: [
              [wanted.fromPassDate, wanted.toPassDate],
              [wanted.fromRegisterDate, wanted.toRegisterDate],
              [wanted.fromDueDate, wanted.toDueDate],
            ],
            amounts: [wanted.fromBalance, wanted.toBalance],
          })
        }
        onSearch={(wanted) => onPassFilterData(wanted, () => this.navigationPop())}
      />
    );
  }
}
