import type { cardServicesScreen as english } from '../en/cardServicesScreen';

export const cardServicesScreen: typeof english = {
  cardServices: 'خدمات کارت',
  payBill: 'پرداخت قبض',
  topUp: 'خرید شارژ',
  login: 'ورود کاربر',
};
