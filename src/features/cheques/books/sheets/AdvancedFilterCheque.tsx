import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { amountField, dayField, numberField, textField } from '#/ui/filters/filterFields';
import { findMistake } from '../findMistake';
import type { SheetSearch } from './sheetSearch';

const opensAMonthAgo = { opensAMonthAgo: true };

/** The form that searches the sheets of a cheque book. */
export class AdvancedFilterCheque extends BaseScreen<FilterScreenProps<SheetSearch>> {
  private readonly pass = (search: SheetSearch): void =>
    this.props.onPassFilterData(search, () => this.navigationPop());

  override render(): ReactNode {
    const { filterObject: search } = this.props;
    const { chequeNumber, chequeSerialNumber } = i18n.payCheque;
    const { filterFromAmount, filterToAmount, filterDescription } = i18n.accountInfoScreen;
    const texts = i18n.cheque;
    return (
      <FilterForm<keyof SheetSearch>
        fields={{
          sayadId: numberField(chequeNumber, search.sayadId),
          serialNumber: numberField(chequeSerialNumber, search.serialNumber),
          amountFrom: amountField(filterFromAmount, search.amountFrom),
          amountTo: amountField(filterToAmount, search.amountTo),
          registeredDateFrom: dayField(texts.registerDateFrom, search.registeredDateFrom, opensAMonthAgo),
          registeredDateTo: dayField(texts.registerDateTo, search.registeredDateTo),
          statusChangedDateFrom: dayField(
            texts.lastChangeDateFrom,
            search.statusChangedDateFrom,
            opensAMonthAgo,
          ),
          statusChangedDateTo: dayField(texts.lastChangeDateTo, search.statusChangedDateTo),
          description: textField(filterDescription, search.description),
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
