import { Bank, type SystemBank } from '#/app/Bank';
import { Services } from '#/kit/utils';

/** By what cheques that were handed in are searched and ordered. Days are texts such as "2026-03-21". */
export interface DepositedFilter {
  readonly fromNumber?: string;
  readonly toNumber?: string;
  readonly fromBalance?: string;
  readonly toBalance?: string;
  readonly order?: string;
  readonly status?: string;
  readonly orderMethod?: string;
  /** The code of the bank on which they are drawn. */
  readonly bank?: string;
  readonly fromPassDate?: string;
  readonly toPassDate?: string;
  readonly fromRegisterDate?: string;
  readonly toRegisterDate?: string;
  readonly fromDueDate?: string;
  readonly toDueDate?: string;
}

/** All banks, asked for once. */
export async function loadBanks(): Promise<readonly SystemBank[]> {
  const bank = Bank.getInstance();
  if (!bank.bankSystemList?.length) {
    const { data } = await Services.getIncludedBanks({ offset: 0, length: 500 });
    bank.bankSystemList = data.list;
  }
  return bank.bankSystemList;
}

export const findBank = (wanted: string | undefined): SystemBank | undefined =>
  Bank.getInstance().bankSystemList?.find(({ code }) => code === wanted);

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
  includedBank: findBank(filter.bank),
  // So spelled by the bank.
  filedOrder: filter.orderMethod,
  order: filter.order,
  statuses: filter.status,
});
