export const cardType = {
  DEBIT: 'Debit Card',
  CREDIT: 'Credit Card',
  BONUS: 'Bonus Card',
  LOAN: 'Loan Card',
  GIFT: 'Gift Card',
};
