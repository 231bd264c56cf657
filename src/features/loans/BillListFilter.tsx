import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';

/** Dates are milliseconds as texts, and mean the beginning of that day in UTC. */
export interface BillFilter {
  readonly fromStartCycleDate?: string;
  readonly toStartCycleDate?: string;
  readonly fromEndCycleDate?: string;
  readonly toEndCycleDate?: string;
  readonly clearingStatus?: string;
  readonly cycleStatus?: string;
}

/** The filter for the billing cycles of a credit dossier (the account of a credit card). */
export class BillListFilter extends BaseScreen<FilterScreenProps<BillFilter>> {
  override render(): ReactNode {
    const { filterObject: filter, onPassFilterData } = this.props;
    const texts = i18n.creditDossier;
    const from = { kind: 'date', opensAMonthAgo: true } as const;
    const to = { kind: 'date' } as const;
    return (
      <FilterForm
        fields={{
          fromStartCycleDate: { ...from, title: texts.fromStartCycle, value: filter.fromStartCycleDate },
          toStartCycleDate: { ...to, title: texts.toStartCycle, value: filter.toStartCycleDate },
          fromEndCycleDate: { ...from, title: texts.fromEndCycle, value: filter.fromEndCycleDate },
          toEndCycleDate: { ...to, title: texts.toEndCycle, value: filter.toEndCycleDate },
          clearingStatus: {
            kind: 'choice',
            title: texts.clearingStatus,
            texts: texts.BillClearingStatus,
            value: filter.clearingStatus,
          },
          cycleStatus: {
            kind: 'choice',
            title: texts.cycleStatus,
            texts: texts.BillCycleStatus,
            value: filter.cycleStatus,
          },
        }}
        onSearch={(values) => onPassFilterData(values, () => this.navigationPop())}
      />
    );
  }
}
