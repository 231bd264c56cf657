export const paymentSource = {
  CARD: 'From card',
  DEPOSIT: 'From Deposit',
  IBAN: 'From IBAN',
};
