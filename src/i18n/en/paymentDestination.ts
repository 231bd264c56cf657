export const paymentDestination = {
  CARD: 'To card',
  DEPOSIT: 'To Deposit',
  IBAN: 'To IBAN',
  MOBILE: 'To mobile number',
};
