export const listCalculate = {
  receivedDepositNumber: 'Deposit Number Name Not Received',
  receivedIbanNumber: 'Iban Number Name Not Received',
  calculateNumIban: 'Calculate Iban Number',
  enterDeposit: 'Please enter your deposit number',
  enterIban: 'Please enter your Iban number',
  calculateNumIbanWithDepositOrCard: 'Calculate Iban Number With',
  calculateNumDeposit: 'Calculate Deposit Number',
  descriptionDepositWithIban: 'Calculate Deposit with Iban Number',
  descriptionNumIban: 'Calculate Iban with Deposit and Card Number',
  card: 'Card',
  deposit: 'Deposit',
};
