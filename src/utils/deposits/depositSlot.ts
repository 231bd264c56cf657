import { type CachedList, emptyList } from '#/models/CachedList';
import { DepositModel } from '#/models/DepositModel';
import type { DepositRecord } from '#/models/DepositRecord';

export const getDepositsFromCache = (model = DepositModel.getInstance()): CachedList<DepositRecord> =>
  model.depositList ?? emptyList();

/** The outcome of a load. */
export function setDepositCache(
  data: DepositRecord[],
  error?: unknown,
  model = DepositModel.getInstance(),
): void {
  model.depositList = { data, error, initialized: true };
}
