import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { type Page, PagedList, type RowPlace } from '#/kit/ui';
import { GeneralUtils, Services } from '#/kit/utils';
import type { PushRecord } from '#/network/services/notificationServices';
import { Icons } from '#/theme/Icons';
import { MessageRow, MessageText } from '#/ui/messages/MessageRow';
import { nameDay } from '#/utils/dates/nameDay';
import { DirectionBadge } from './DirectionBadge';
import { directionOf } from './PushRecord';

export interface PushFilter {
  /** Days such as "2026-03-21"; the last month otherwise. */
  readonly from?: string;
  readonly to?: string;
}

interface Props {
  readonly cif?: string;
  readonly filter: PushFilter;
}

/** More than that in one period the bank is never asked for. */
const ALL = 1000;
const ICONS = { incomes: Icons.dashboard.incoming, expenses: Icons.dashboard.outgoing } as const;

function aMonthBefore(time: number): number {
  const date = new Date(time);
  return date.setMonth(date.getMonth() - 1);
}

function toPeriod({ from, to }: PushFilter): { readonly fromDate: number; readonly toDate: number } {
  const toDate = to ? new Date(`${to}T23:59:59`).getTime() : Date.now();
  return { fromDate: from ? new Date(`${from}T00:00:00`).getTime() : aMonthBefore(toDate), toDate };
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
      title={title ?? ''}
      time={creationDate}
      badge={<DirectionBadge body={body} />}
      place={place}
      onPress={() => openDetail(message)}
    >
      <MessageText>{body?.split('\n')[0]}</MessageText>
    </MessageRow>
  );
};

/** What the bank has sent to the customer's phones, the newest first. */
export function PushNotificationReportList({ cif, filter }: Props): ReactNode {
  const load = async (): Promise<Page<PushRecord>> => {
    const { data } = await Services.getPushNotificationReport({
      cif,
      ...toPeriod(filter),
      length: ALL,
      offset: 0,
    });
    return { items: data.pushNotificationList };
  };
  return (
    <PagedList
      load={load}
      query={filter}
      arrange={(messages) => [...messages].sort((one, other) => other.creationDate - one.creationDate)}
      keyOf={({ id }) => id}
      sectionOf={({ creationDate }) => nameDay(creationDate)}
      renderItem={renderMessage}
      emptyMessage={i18n.kartabl.emptyMessage}
      canRefresh
    />
  );
}
