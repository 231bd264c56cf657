import type { paymentDestination as english } from '../en/paymentDestination';

export const paymentDestination: typeof english = {
  CARD: 'به کارت',
  DEPOSIT: 'به سپرده',
  IBAN: 'به شبا',
  MOBILE: 'به شماره موبایل',
};
