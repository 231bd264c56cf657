export const transactionReceipt = {
  time: 'Date and time',
  amount: 'Amount',
  description: 'Description',
  reference_number: 'Reference number',
  source_number: 'Source number',
  transaction_date: 'Transaction date',
  transaction_description: 'Transaction description',
  from_card: 'From card',
  from_deposit: 'From deposit',
};
