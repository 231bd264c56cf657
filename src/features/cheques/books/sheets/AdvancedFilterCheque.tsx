import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import type { FilterField } from '#/ui/lists/FilterForm';
import { findMistake } from '../findMistake';
import type { SheetSearch } from './sheetSearch';

/** Searches the sheets of a book. */
export class AdvancedFilterCheque extends BaseScreen<FilterScreenProps<SheetSearch>> {
  private readonly pass = (search: SheetSearch): void =>
    this.props.onPassFilterData(search, () => this.navigationPop());

  private day(title: string, name: keyof SheetSearch): FilterField {
    const value = this.props.filterObject[name];
    return { kind: 'date', title, value, isDay: true, opensAMonthAgo: name.endsWith('From') };
  }

  override render(): ReactNode {
    const { filterObject: search } = this.props;
    const { chequeNumber, chequeSerialNumber } = i18n.payCheque;
    const { filterFromAmount, filterToAmount, filterDescription } = i18n.accountInfoScreen;
    const texts = i18n.cheque;
    return (
      <FilterForm<keyof SheetSearch>
        fields={{
          sayadId: { kind: 'text', isNumber: true, title: chequeNumber, value: search.sayadId },
          serialNumber: {
            kind: 'text',
            isNumber: true,
            title: chequeSerialNumber,
            value: search.serialNumber,
          },
          amountFrom: { kind: 'amount', title: filterFromAmount, value: search.amountFrom },
          amountTo: { kind: 'amount', title: filterToAmount, value: search.amountTo },
          registeredDateFrom: this.day(texts.registerDateFrom, 'registeredDateFrom'),
          registeredDateTo: this.day(texts.registerDateTo, 'registeredDateTo'),
          statusChangedDateFrom: this.day(texts.lastChangeDateFrom, 'statusChangedDateFrom'),
          statusChangedDateTo: this.day(texts.lastChangeDateTo, 'statusChangedDateTo'),
          description: { kind: 'text', title: filterDescription, value: search.description },
        }}
        check={(wanted) =>
          findMistake({
            days: [
              [wanted.statusChangedDateFrom, wanted.statusChangedDateTo],
              [wanted.registeredDateFrom, wanted.registeredDateTo],
            ],
            amounts: [wanted.amountFrom, wanted.amountTo],
          })
        }
        onSearch={this.pass}
        onClear={() => this.pass({})}
      />
    );
  }
}
