import type { cardType as english } from '../en/cardType';

export const cardType: typeof english = {
  DEBIT: 'کارت نقدی',
  CREDIT: 'کارت اعتباری',
  BONUS: 'بن‌کارت',
  LOAN: 'کارت تسهیلات',
  GIFT: 'کارت هدیه',
};
