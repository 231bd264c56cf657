import type { ReactNode } from 'react';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { type ReportFilter, reportFilters } from './reportFilters';

interface Props extends FilterScreenProps<ReportFilter> {
  /** The report's URL, which decides about the filter's fields. */
  readonly url: string;
}

export class FilterReport extends BaseScreen<Props> {
  override render(): ReactNode {
    const { url, filterObject, onPassFilterData } = this.props;
    const form = reportFilters[url];
    return (
      form && (
        <FilterForm
          fields={form.getFields(filterObject)}
          check={form.check}
          onSearch={(filter) => onPassFilterData(filter, () => this.navigationPop())}
        />
      )
    );
  }
}
