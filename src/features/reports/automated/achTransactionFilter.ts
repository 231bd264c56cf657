import { i18n } from '#/i18n';

/** By what the payments of one order to other banks are narrowed down. */
export interface AchTransactionFilter {
  readonly status?: string;
  /** Digits without the country. */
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

/** The fields as the bank takes them; every choice stands for some of its states. */
export const toTransactionRequest = ({
  status,
  destinationIbanNumber: iban,
  ...filter
}: AchTransactionFilter) => ({
  ...filter,
  status: (STATES as Readonly<Record<string, readonly string[] | undefined>>)[status ?? ''],
  destinationIbanNumber: iban && `IR${iban}`,
});
