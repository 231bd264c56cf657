import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';

/** One payment of a standing order between deposits. */
export interface ContinuousTransfer {
  readonly serial: string;
  readonly transactionDate?: number;
  readonly status?: string;
  readonly requestedAmount?: number;
  readonly transferredAmount?: number;
  readonly currency?: string;
  readonly sourceDepositNumber: string;
  readonly destinationDepositNumber: string;
  readonly destinationDepositOwnerName?: string;
  readonly payId?: string;
  readonly transferProblemType?: string;
}

/** One payment of an order to other banks. */
export interface AchTransaction {
  readonly referenceNumber: string;
  readonly issueDate?: number;
  readonly state?: string;
  readonly amount: number;
  readonly currency?: string;
  readonly sourceIbanNumber: string;
  readonly destinationIbanNumber: string;
  readonly destinationIbanOwnerName?: string;
  readonly factorNumber?: string;
  readonly cancelable?: boolean;
  readonly traceNumber?: string;
}

const DISPLAY_STATES: Readonly<Record<string, string | undefined>> = {
  READY_FOR_PROCESS: 'ACTIVE',
  PROCESS_FAIL: 'UNSUCCESSFUL',
  REJECTED: 'UNSUCCESSFUL',
  TRANSFERRED: 'FINISHED',
  NOT_SETTLED: 'IN_PROGRESS',
  READY_TO_TRANSFER: 'IN_PROGRESS',
  SETTLED: 'IN_PROGRESS',
  SUSPENDED: 'IN_PROGRESS',
  CANCELED: 'CANCELED',
};

/** What customers see of the states between banks. */
export const createStatus = (state = ''): string | undefined => DISPLAY_STATES[state];

/** For the badge of a payment. */
export function badgeOf(status = ''): { readonly text?: string; readonly color?: string } {
  const colors: Readonly<Record<string, string | undefined>> = Colors.autoTransferredSheetStatus;
  return {
    text: textOf(i18n.transfer.automateTransfer.transferredSheetStatus, status),
    color: colors[status],
  };
}

/** Only what has been paid can be proven to others. */
export const isPaid = (status: string | undefined): boolean => status === 'FINISHED';
