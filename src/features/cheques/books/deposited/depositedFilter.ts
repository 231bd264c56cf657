import { Bank } from '#/app/Bank';
import { Services } from '#/kit/utils';
import type { NamedRecord } from '#/ui/filters/RecordPicker';
import { readRecord } from '#/ui/filters/filterFields';

/** How the list of cheques handed in for collection is filtered and sorted. Days are texts such as "2026-03-21". */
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

/** Loads the list of banks at its first use, and keeps it. */
export async function loadBanks(): Promise<readonly NamedRecord[]> {
  const bank = Bank.getInstance();
  if (!bank.bankSystemList?.length) {
    const { data } = await Services.getIncludedBanks({ offset: 0, length: 500 });
    bank.bankSystemList = data.list;
  }
  return bank.bankSystemList.map(({ name }) => ({ id: name, name }));
}

/** Translates the filter into the bank's field names. */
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
  // The filter keeps only the name of a bank, but the request needs that bank's whole record from the list of banks.
  includedBank: Bank.getInstance().bankSystemList?.find(({ name }) => name === readRecord(filter.bank)?.id),
  // `filedOrder` is the bank's own spelling.
  filedOrder: filter.orderMethod,
  order: filter.order,
  statuses: filter.status,
});
