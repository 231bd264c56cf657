import type { paymentSource as english } from '../en/paymentSource';

export const paymentSource: typeof english = {
  CARD: 'از کارت',
  DEPOSIT: 'از سپرده',
  IBAN: 'از شبا',
};
