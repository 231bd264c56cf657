import type { DepositRecord } from '#/models/DepositRecord';
import { accepts } from './accepts';

/** Which deposits a form offers. A filter that is absent or empty accepts every deposit. */
export interface DepositDefinition {
  readonly DEPOSIT_WITHDRAWAL_OPTION?: unknown;
  readonly DEPOSIT_TYPE?: unknown;
  readonly DEPOSIT_STATUS?: unknown;
  readonly DEPOSIT_CURRENCY?: unknown;
  /** Used if `DEPOSIT_CURRENCY` is missing. */
  readonly CURRENCY?: unknown;
  readonly DEPOSIT_GROUP?: unknown;
  readonly CONTACT_DEPOSIT?: unknown;
}

export const filterDeposits = (
  deposits: readonly DepositRecord[],
  definition: DepositDefinition = {},
): DepositRecord[] =>
  deposits.filter(
    ({ withdrawalOptionstatus, type, status, currency, groupType }) =>
      accepts(definition.DEPOSIT_WITHDRAWAL_OPTION, withdrawalOptionstatus) &&
      accepts(definition.DEPOSIT_TYPE, type) &&
      accepts(definition.DEPOSIT_STATUS, status) &&
      accepts(definition.DEPOSIT_CURRENCY || definition.CURRENCY, currency) &&
      accepts(definition.DEPOSIT_GROUP, groupType),
  );
