import type { transactionReceipt as english } from '../en/transactionReceipt';

export const transactionReceipt: typeof english = {
  time: 'تاریخ و ساعت',
  amount: 'مبلغ',
  description: 'توضیحات',
  reference_number: 'شماره پیگیری',
  source_number: 'شماره مبدأ',
  transaction_date: 'تاریخ تراکنش',
  transaction_description: 'شرح تراکنش',
  from_card: 'از کارت',
  from_deposit: 'از سپرده',
};
