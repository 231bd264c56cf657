import type { PlainScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ComponentNames, PermissionUtils, Permissions } from '#/kit/utils';
import { Icons } from '#/theme/Icons';

/** One of the bank's reports, as the menu lists it. */
export interface ReportDescriptor {
  readonly title: string;
  /** The bank's endpoint. It also decides how the list draws its rows. */
  readonly url: string;
  readonly icon?: string;
  readonly isVisible?: boolean;
  /** The screen to open instead of the list. */
  readonly screenName?: PlainScreenName;
  /** True if the customer fills in a search before the report is loaded. */
  readonly hasFilter?: boolean;
  readonly orderDirection?: 'DESC';
}

export const REPORT_URLS = {
  cardTransactions: 'card/detailTransactionList',
  payments: 'report/transfer/card/payments',
  ach: 'report/transfer/ach',
  continuous: 'report/transfer/continuous/transferList',
  continuousDestination: 'report/transfer/continuous/destinationTransferList',
  rtgs: 'report/transfer/rtgs',
  institution: 'report/transfer/institution/statement',
} as const;

/** Transfers to the customer's deposits that other people have scheduled. */
export const describeContinuousDestination = (): ReportDescriptor => ({
  title: i18n.transfer.transferTypes.continuousDestination,
  icon: Icons.reportContinuousToCustomer,
  url: REPORT_URLS.continuousDestination,
});

/** All reports, in the order of the menu. */
export function describeReports(): ReportDescriptor[] {
  const { transferReport, transfer } = i18n;
  const { transferTypes } = transfer;
  const { componentCanBeDisplayed: isOffered, userHasPermissions: holds } = PermissionUtils;
  const { report, digitalReceipt } = ScreensName;
  // Customers who can schedule transfers find the reports about standing orders in the menu for scheduled transfers
  // instead.
  const isReader = !holds(Permissions.AUTO_TRANSFER);
  return [
    {
      title: transferReport.cardTransactions,
      url: REPORT_URLS.cardTransactions,
      icon: Icons.cards,
      isVisible: isOffered(ComponentNames.getCardPayments),
      screenName: report.cardTransactions,
      hasFilter: true,
    },
    {
      title: transferTypes.payments,
      url: REPORT_URLS.payments,
      icon: Icons.reportPayments,
      isVisible: holds(Permissions.GET_PAYMENT_SERVICES),
      screenName: report.billAndThirdPartyPayments,
      hasFilter: true,
    },
    {
      title: transferTypes.ACH,
      url: REPORT_URLS.ach,
      icon: Icons.reportAch,
      isVisible: isOffered(ComponentNames.achReport),
      screenName: report.achReport,
      hasFilter: true,
    },
    {
      title: transferTypes.continuous,
      url: REPORT_URLS.continuous,
      icon: Icons.reportContinuous,
      isVisible: isReader && isOffered(ComponentNames.continuousReport),
    },
    {
      ...describeContinuousDestination(),
      isVisible: isReader && isOffered(ComponentNames.continuousDestinationReport),
    },
    {
      title: transferTypes.RTGS,
      url: REPORT_URLS.rtgs,
      icon: Icons.reportRtgs,
      isVisible: isOffered(ComponentNames.rtgsReport),
      orderDirection: 'DESC',
    },
    {
      title: transferReport.receipt,
      url: '',
      icon: Icons.menuIcons.receipt.V1,
      isVisible: isOffered(ComponentNames.digitalReceipt),
      screenName: digitalReceipt.list,
    },
    {
      title: transferTypes.paymentByInstitutionId,
      url: REPORT_URLS.institution,
      icon: Icons.institution,
      isVisible: isOffered(ComponentNames.institutionStatement),
      screenName: report.paymentByInstitutionId,
      hasFilter: true,
    },
  ];
}
