import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { choiceField } from '#/ui/filters/filterFields';

type Filter = { readonly status?: string };

/** The filter for the payments of a standing order, by their state. */
export class FilterAutoTransferDetail extends BaseScreen<FilterScreenProps<Filter>> {
  override render(): ReactNode {
    const { filterObject, onPassFilterData } = this.props;
    const { all, success, unSuccess } = i18n.general;
    const { ACTIVE, CANCELED } = i18n.transferReport.continuousStatusList;
    const texts = { ALL: all, FINISHED: success, UNSUCCESSFUL: unSuccess, ACTIVE, CANCELED };
    return (
      <FilterForm
        fields={{
          status: choiceField(i18n.transfer.automateTransfer.status, texts, filterObject.status ?? 'ALL'),
        }}
        onSearch={({ status }) =>
          onPassFilterData(status === 'ALL' ? {} : { status }, () => this.navigationPop())
        }
      />
    );
  }
}
