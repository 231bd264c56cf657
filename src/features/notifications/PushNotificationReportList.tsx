import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { type Page, PagedList, type PageRequest, type RowPlace } from '#/kit/ui';
import { DateUtils, GeneralUtils, Services } from '#/kit/utils';
import type { PushRecord } from '#/network/services/notificationServices';
import { Icons } from '#/theme/Icons';
import type { FilterInForce } from '#/ui/lists/ListFilter';
import { MessageRow, MessageText } from '#/ui/messages/MessageRow';
import { endOfTomorrow } from '#/utils/dates/endOfTomorrow';
import { nameDay } from '#/utils/dates/nameDay';
import { keepOrder } from '#/utils/text/cleanup';
import { DirectionBadge } from './DirectionBadge';
import { directionOf } from './PushRecord';

export interface PushFilter {
  /** Dates such as "2026-03-21". Without them the last month is listed. */
  readonly from?: string;
  readonly to?: string;
}

interface Props {
  readonly cif?: string;
  readonly filter: PushFilter;
  readonly showAll?: FilterInForce;
}

const PAGE_LENGTH = 1000;
const ICONS = { incomes: Icons.dashboard.incoming, expenses: Icons.dashboard.outgoing } as const;

function aMonthBefore(time: number): number {
  const date = new Date(time);
  return date.setMonth(date.getMonth() - 1);
}

function toPeriod({ from, to }: PushFilter): { readonly fromDate: number; readonly toDate: number } {
  const end = to ? new Date(`${to}T23:59:59`).getTime() : DateUtils.now().getTime();
  return {
    fromDate: from ? new Date(`${from}T00:00:00`).getTime() : aMonthBefore(end),
    toDate: to ? end : endOfTomorrow().getTime(),
  };
}

function openDetail(message: PushRecord): void {
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: ScreensName.pushNotificationReport.pushNotificationDetails,
    title: i18n.notificationCenter.pushNotificationDetails,
    passProps: { message },
  });
}

const renderMessage = (message: PushRecord, place: RowPlace): ReactNode => {
  const { title, body, creationDate } = message;
  const direction = directionOf(body);
  return (
    <MessageRow
      icon={direction ? ICONS[direction] : Icons.generalMediumV3.notification}
      title={keepOrder(title ?? '')}
      time={creationDate}
      badge={<DirectionBadge body={body} />}
      place={place}
      onPress={() => openDetail(message)}
    >
      <MessageText>{keepOrder(body?.split('\n')[0])}</MessageText>
    </MessageRow>
  );
};

/** The push messages that the bank has sent to the customer, newest first. */
export function PushNotificationReportList({ cif, filter, showAll }: Props): ReactNode {
  const load = async ({ offset, length }: PageRequest): Promise<Page<PushRecord>> => {
    const period = toPeriod(filter);
    const { data } = await Services.getPushNotificationReport({ cif, ...period, length, offset });
    const items = data.pushNotificationList ?? [];
    return { items, hasMore: items.length === length };
  };
  return (
    <PagedList
      load={load}
      pageLength={PAGE_LENGTH}
      query={filter}
      showAll={showAll}
      arrange={(messages) => [...messages].sort((one, other) => other.creationDate - one.creationDate)}
      keyOf={({ id }) => id}
      sectionOf={({ creationDate }) => nameDay(creationDate)}
      renderItem={renderMessage}
      emptyMessage={i18n.kartabl.emptyMessage}
      canRefresh
    />
  );
}
