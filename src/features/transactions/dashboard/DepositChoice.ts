import { i18n } from '#/i18n';
import { ExceptionMessageResolver } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';

/** The deposit that a widget shows. It comes from the customer's deposit list, or from the list of balances. */
export type DepositChoice = Pick<DepositRecord, 'depositNumber' | 'balance' | 'currency'>;

export const describeError = (error: unknown): string =>
  ExceptionMessageResolver.getMessage(error, 'dashboard.exceptions') ?? i18n.dashboard.exceptions.general;
