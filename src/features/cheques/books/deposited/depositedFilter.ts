import { Bank } from '#/app/Bank';
import { Services } from '#/kit/utils';
import type { NamedRecord } from '#/ui/filters/RecordPicker';
import { readRecord } from '#/ui/filters/filterFields';

/** By what cheques that were handed in are searched and ordered. Days are texts such as "2026-03-21". */
export interface DepositedFilter {
  readonly fromNumber?: string;
  readonly toNumber?: string;
  readonly fromBalance?: string;
  readonly toBalance?: string;
  readonly order?: string;
  readonly status?: string;
  readonly orderMethod?: string;
  /** The bank on which the cheques are drawn, by its name. */
  readonly bank?: string;
  readonly fromPassDate?: string;
  readonly toPassDate?: string;
  readonly fromRegisterDate?: string;
  readonly toRegisterDate?: string;
  readonly fromDueDate?: string;
  readonly toDueDate?: string;
}

/** Asked for once. */
export async function loadBanks(): Promise<readonly NamedRecord[]> {
  const bank = Bank.getInstance();
  if (!bank.bankSystemList?.length) {
    const { data } = await Services.getIncludedBanks({ offset: 0, length: 500 });
    bank.bankSystemList = data.list;
  }
  return bank.bankSystemList.map(({ name }) => ({ id: name, name }));
}

/** The search in the bank's words. */
export const toQuery = (filter: DepositedFilter) => ({
  fromSheetSerialNumber: filter.fromNumber,
  toSheetSerialNumber: filter.toNumber,
  fromPassDate: filter.fromPassDate,
  toPassDate: filter.toPassDate,
  fromRegisterDate: filter.fromRegisterDate,
  toRegisterDate: filter.toRegisterDate,
  fromIssueDate: filter.fromDueDate,
  toIssueDate: filter.toDueDate,
  fromAmount: filter.fromBalance,
  toAmount: filter.toBalance,
  // Whole, as the bank has listed it.
  includedBank: Bank.getInstance().bankSystemList?.find(({ name }) => name === readRecord(filter.bank)?.id),
  // So spelled by the bank.
  filedOrder: filter.orderMethod,
  order: filter.order,
  statuses: filter.status,
});
