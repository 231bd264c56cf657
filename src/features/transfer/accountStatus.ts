import { i18n, textOf } from '#/i18n';
import { StringUtils } from '#/kit/utils';

export const AccountStatus = {
  ACCOUNT_IS_ACTIVE: 'ACCOUNT_IS_ACTIVE',
  ACCOUNT_IS_BLOCKED_WITH_CREDITING_CAPABILITY: 'ACCOUNT_IS_BLOCKED_WITH_CREDITING_CAPABILITY',
  ACCOUNT_IS_CLOSED: 'ACCOUNT_IS_CLOSED',
  ACCOUNT_IS_BLOCKED_WITHOUT_CREDITING_CAPABILITY: 'ACCOUNT_IS_BLOCKED_WITHOUT_CREDITING_CAPABILITY',
  ACCOUNT_IS_SUSPENDED: 'ACCOUNT_IS_SUSPENDED',
  PRESENTED_IN_EXTRANOTE: 'PRESENTED_IN_EXTRANOTE',
  GENERAL_ERROR: 'GENERAL_ERROR',
  APPLICANT_WITHOUT_ACCOUNT: 'APPLICANT_WITHOUT_ACCOUNT',
} as const;

export const IbanErrorStatusType = {
  INVALID_PAY_ID: 'INVALID_PAY_ID',
  INVALID_AMOUNT: 'INVALID_AMOUNT',
  PAY_ID_NEEDED: 'PAY_ID_NEEDED',
} as const;

/** Why an account with this status can't receive money; `undefined` if it can, or if the status is unknown. */
export function describeRefusedStatus(status?: string): string | undefined {
  const { ACCOUNT_STATUS_EXCEPTION, accountStatusForPayment } = i18n.transfer.exceptions;
  const words = textOf(accountStatusForPayment, status);
  return words ? StringUtils.replacePlaceholders(ACCOUNT_STATUS_EXCEPTION, words) : undefined;
}
