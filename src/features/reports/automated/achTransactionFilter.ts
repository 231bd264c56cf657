import { i18n } from '#/i18n';

/** The filter for the payments of one order to other banks. */
export interface AchTransactionFilter {
  readonly status?: string;
  /** The IBAN's digits, without "IR". */
  readonly destinationIbanNumber?: string;
  readonly destinationOwnerName?: string;
  readonly description?: string;
  readonly fromTransactionAmount?: string;
  readonly toTransactionAmount?: string;
  readonly factorNumber?: string;
}

const STATES = {
  IN_PROGRESS: ['NOT_SETTLED', 'SETTLED', 'READY_TO_TRANSFER', 'SUSPENDED'],
  SUCCESS: ['TRANSFERRED'],
  UNSUCCESS: ['PROCESS_FAIL', 'REJECTED'],
  ACTIVE: ['READY_FOR_PROCESS'],
  CANCELED: ['CANCELED'],
} as const;

export function getStatusTexts(): Readonly<Record<string, string>> {
  const { all, success, unSuccess } = i18n.general;
  const { IN_PROGRESS, ACTIVE, CANCELED } = i18n.transferReport.continuousStatusList;
  return { ALL: all, IN_PROGRESS, SUCCESS: success, UNSUCCESS: unSuccess, ACTIVE, CANCELED };
}

/**
 * The filter as the bank's request needs it. Each status that the customer can choose stands for several states of the
 * bank.
 */
export const toTransactionRequest = ({
  status,
  destinationIbanNumber: iban,
  ...filter
}: AchTransactionFilter) => ({
  ...filter,
  status: (STATES as Readonly<Record<string, readonly string[] | undefined>>)[status ?? ''],
  destinationIbanNumber: iban && `IR${iban}`,
});
