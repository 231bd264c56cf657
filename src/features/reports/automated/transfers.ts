import { i18n, textOf } from '#/i18n';
import { Colors } from '#/theme/Colors';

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

/** Maps the bank's states of payments to other banks to those that customers see. */
export const createStatus = (state = ''): string | undefined => DISPLAY_STATES[state];

/** Text and colour of the badge that shows a payment's status. */
export function badgeOf(status = ''): { readonly text?: string; readonly color?: string } {
  const colors: Readonly<Record<string, string | undefined>> = Colors.autoTransferredSheetStatus;
  return {
    text: textOf(i18n.transfer.automateTransfer.transferredSheetStatus, status),
    color: colors[status],
  };
}

/** Whether the payment is complete. Only then can its receipt be shared. */
export const isPaid = (status: string | undefined): boolean => status === 'FINISHED';

/** How many payments are requested for one order: as many as a schedule can have. */
export const WHOLE_ORDER = 365;
export const WHOLE_FILTERED_ORDER = 1000;
