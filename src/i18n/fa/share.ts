import type { share as english } from '../en/share';

export const share: typeof english = {
  shareWith: 'اشتراک‌گذاری به‌صورت',
  shareTitle: '',
  text: 'متن',
  image: 'تصویر',
  shareChooserMessage: 'روش اشتراک‌گذاری را انتخاب کنید.',
  shareFromTransactions: 'اشتراک‌گذاری صورت‌حساب',
  transactions: 'تراکنش‌ها',
  share: 'اشتراک‌گذاری',
  qrcode: 'کد QR',
  copy: 'کپی',
  dateAndTime: 'تاریخ و ساعت',
  number: 'شماره {0}',
  shareFromIban: 'اشتراک‌گذاری شماره شبا',
  shareFromDeposit: 'اشتراک‌گذاری شماره سپرده',
  shareQRInfo: 'پرداخت‌کننده می‌تواند در صفحه انتقال با اسکن این کد QR به {0} شما واریز کند.',
};
