import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { checkDays } from '#/ui/filters/checks';
import { dayField, recordField } from '#/ui/filters/filterFields';
import type { NamedRecord } from '#/ui/filters/RecordPicker';

export interface DocumentFilter {
  /** Days such as "2026-03-21". */
  readonly from?: string;
  readonly to?: string;
  /** The name of a group of documents, which is also the group's ID. */
  readonly group?: string;
}

/** The groups of documents to choose from. If they can't be loaded, the filter still works by dates. */
const loadGroups = async (): Promise<readonly NamedRecord[]> => {
  const { data } = await Services.getSignableKartablGroups();
  return data.map((name) => ({ id: name, name }));
};

export class SignableKartablListFilterScreen extends BaseScreen<FilterScreenProps<DocumentFilter>> {
  override render(): ReactNode {
    const { filterObject, onPassFilterData } = this.props;
    const { creationDateFrom, creationDateTo, groupName } = i18n.kartabl;
    return (
      <FilterForm
        fields={{
          from: dayField(creationDateFrom, filterObject.from, { opensAMonthAgo: true }),
          to: dayField(creationDateTo, filterObject.to),
          group: recordField(groupName, loadGroups, filterObject.group),
        }}
        check={({ from, to }) => checkDays(from, to)}
        onSearch={(filter) => onPassFilterData(filter, () => this.navigationPop())}
      />
    );
  }
}
