import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { choiceField, numberField } from '#/ui/filters/filterFields';

export interface ContinuousDetailsFilter {
  readonly status?: string;
  /** Serial number of an order, to search for another one than the order that is open. */
  readonly serial?: string;
}

/** The filter for the payments of a standing order. */
export class ContinuousTransferDetailsFilterForm extends BaseScreen<
  FilterScreenProps<ContinuousDetailsFilter>
> {
  override render(): ReactNode {
    const { filterObject, onPassFilterData } = this.props;
    const texts = i18n.transferReport;
    return (
      <FilterForm<keyof ContinuousDetailsFilter>
        fields={{
          status: choiceField(texts.transferStatus, texts.status, filterObject.status),
          serial: numberField(texts.serialNumber, filterObject.serial, 19),
        }}
        onSearch={(filter) => onPassFilterData(filter, () => this.navigationPop())}
      />
    );
  }
}
