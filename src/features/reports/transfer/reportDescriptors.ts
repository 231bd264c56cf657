import type { PlainScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ComponentNames, PermissionUtils, Permissions } from '#/kit/utils';
import { Icons } from '#/theme/Icons';

/** One report that the bank keeps. */
export interface ReportDescriptor {
  /** In the customer's language. */
  readonly title: string;
  /** Where the bank answers it; the list knows by it how to draw the rows. */
  readonly url: string;
  readonly icon?: string;
  readonly isVisible?: boolean;
  /** In place of the list. */
  readonly screenName?: PlainScreenName;
  /** The customer says first what he wants to see. */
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

/** Transfers that others have scheduled to the customer's deposits. */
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
  // Who schedules transfers himself finds them in their own menu.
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
