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

/** How many payments of one order the bank is asked for. */
export const WHOLE_ORDER = 365;
export const WHOLE_FILTERED_ORDER = 1000;
