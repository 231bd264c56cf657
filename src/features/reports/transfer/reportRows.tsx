import type { ReactNode } from 'react';
import type { ScreenChoice } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { BaseScreen } from '#/kit/ui';
import type {
  AchRecord,
  CardTransactionRecord,
  ContinuousDestinationRecord,
  ContinuousRecord,
  InstitutionRecord,
  PaymentRecord,
  RtgsRecord,
} from './records';
import { REPORT_URLS } from './reportDescriptors';
import { Payments } from './rows/Payments';
import {
  Ach,
  CardTransactions,
  Continuous,
  ContinuousDestination,
  PaymentByInstitutionIdStatement,
  Rtgs,
} from './rows/rows';

/** What a row can use of the list's screen. */
interface ReportHost {
  readonly screen: BaseScreen;
  readonly reload: () => void;
}

type RenderRow = (item: never, host: ReportHost) => ReactNode;

const open = ({ screen }: ReportHost, detail: ScreenChoice): void =>
  screen.navigateTo({ ...detail, title: i18n.transferReport.report, isModal: true });

const openContinuousDetail =
  ({ screen }: ReportHost) =>
  (serial: string) =>
    screen.navigateTo({
      screenName: ScreensName.report.continuousDetail,
      title: i18n.transferReport.continuousDetails,
      passProps: { serial },
    });

const { report } = ScreensName;

/** How the rows of each report are drawn, by the report's URL. */
export const reportRows: Readonly<Record<string, RenderRow | undefined>> = {
  [REPORT_URLS.cardTransactions]: (item: CardTransactionRecord, host) => (
    <CardTransactions
      item={item}
      showDetails={() => open(host, { screenName: report.cardTransactionItemDetail, passProps: { item } })}
    />
  ),
  [REPORT_URLS.payments]: (item: PaymentRecord) => <Payments item={item} />,
  [REPORT_URLS.ach]: (item: AchRecord, host) => (
    <Ach
      item={item}
      showDetails={() =>
        open(host, { screenName: report.achItemDetail, passProps: { item, getReport: host.reload } })
      }
    />
  ),
  [REPORT_URLS.continuous]: (item: ContinuousRecord, host) => (
    <Continuous item={item} getContinuousTransferDetails={openContinuousDetail(host)} />
  ),
  [REPORT_URLS.continuousDestination]: (item: ContinuousDestinationRecord) => (
    <ContinuousDestination item={item} />
  ),
  [REPORT_URLS.rtgs]: (item: RtgsRecord, host) => (
    <Rtgs
      item={item}
      showDetails={() => open(host, { screenName: report.rtgsItemDetail, passProps: { item } })}
    />
  ),
  [REPORT_URLS.institution]: (item: InstitutionRecord) => <PaymentByInstitutionIdStatement item={item} />,
};

/**
 * Whether the bank lists a report from oldest to newest. Customers look for the newest, so the app reverses the list.
 */
export const isReversed = (url: string): boolean =>
  url === REPORT_URLS.cardTransactions || url === REPORT_URLS.payments;
