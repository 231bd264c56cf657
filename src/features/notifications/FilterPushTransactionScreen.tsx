import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import type { PushFilter } from './PushNotificationReportList';

const checkDays = ({ from, to }: PushFilter): string | undefined =>
  from && to && from > to ? i18n.transferReport.registerDateRangeError : undefined;

/** The filter for push messages, by date. */
export class FilterPushTransactionScreen extends BaseScreen<FilterScreenProps<PushFilter>> {
  override render(): ReactNode {
    const { filterObject, onPassFilterData } = this.props;
    const { fromCalendar, toCalendar } = i18n.bpms;
    return (
      <FilterForm
        fields={{
          from: { kind: 'date', isDay: true, title: fromCalendar, value: filterObject.from },
          to: { kind: 'date', isDay: true, title: toCalendar, value: filterObject.to },
        }}
        check={checkDays}
        onSearch={(filter) => onPassFilterData(filter, () => this.navigationPop())}
      />
    );
  }
}
