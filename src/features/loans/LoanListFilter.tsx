import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';

export interface LoanFilter {
  /** Contains at most one status. */
  readonly statuses?: readonly string[];
  readonly type?: string;
}

/** The filter for the loans, by status and type. */
export class LoanListFilter extends BaseScreen<FilterScreenProps<LoanFilter>> {
  override render(): ReactNode {
    const { filterObject, onPassFilterData } = this.props;
    const texts = i18n.loan;
    return (
      <FilterForm
        fields={{
          status: {
            kind: 'choice',
            title: texts.status,
            texts: texts.loanStatus,
            value: filterObject.statuses?.[0],
          },
          type: { kind: 'choice', title: texts.type, texts: texts.loanType, value: filterObject.type },
        }}
        onSearch={({ status, type }) =>
          onPassFilterData({ statuses: status ? [status] : undefined, type }, () => this.navigationPop())
        }
      />
    );
  }
}
