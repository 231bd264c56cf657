import type { BillReceiptInfo } from '#/models/ReceiptInfo';

type Bills = Pick<BillReceiptInfo, 'allBills'>;

export const isSingleBill = ({ allBills }: Bills): boolean => allBills.length <= 1;

export const isSingleSuccessfulBill = (info: Bills): boolean =>
  isSingleBill(info) && Boolean(info.allBills[0]?.success);
