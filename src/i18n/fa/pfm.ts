import type { pfm as english } from '../en/pfm';

export const pfm: typeof english = {
  main: {
    financialManagement: 'مدیریت مالی',
    total: 'مجموع',
    previousMonth: 'ماه قبل',
    nextMonth: 'ماه بعد',
    noChartData: 'در این ماه تراکنشی برای شما ثبت نشده است.',
  },
  transactions: {
    // The app joins these pieces to one sentence, in the order of a Persian sentence. Each contains the spaces that it
    // needs.
    atTime: ' در تاریخ ',
    for: ' بابت ',
    buy: ' خرید ',
    amount: ' به مبلغ ',
    referenceCode: ' با کد رهگیری ',
    is: ' می‌باشد ',
    balanceIs: ' موجودی پس از ',
    otherBuys: ' بابت سایر خریدها ',
    otherIncome: ' سایر واریزی‌ها ',
    cheque: {
      ISSUE_ACTION: 'ثبت چک',
      ACCEPT_ACTION: 'تأیید چک',
      REJECT_ACTION: 'رد چک',
      TRANSFER_ACTION: 'تأیید انتقال چک',
      REJECT_TRANSFER_ACTION: 'لغو انتقال چک',
      GIVEBACK_ACTION: 'عودت چک',
      CASH_ACTION: 'نقد کردن چک',
      RELAPSE_ACTION: 'لغو نقد کردن چک',
    },
  },
};
