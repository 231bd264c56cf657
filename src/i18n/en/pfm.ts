export const pfm = {
  main: {
    financialManagement: ' Financial Management',
    total: 'Total',
    noChartData: 'No Transaction was submitted',
  },
  transactions: {
    // Joined without further blanks, in the Persian order of words.
    atTime: ' at ',
    for: 'for',
    buy: 'buy from ',
    amount: ' Amount ',
    referenceCode: 'with reference code ',
    is: 'is',
    balanceIs: 'balance',
    otherBuys: 'for other equipments ',
    otherIncome: ' Other incomes ',
    cheque: {
      ISSUE_ACTION: 'Register cheque',
      ACCEPT_ACTION: 'Accept cheque',
      REJECT_ACTION: 'Reject cheque',
      TRANSFER_ACTION: 'Accept cheque transfer',
      REJECT_TRANSFER_ACTION: 'Cancel cheque transfer',
      GIVEBACK_ACTION: 'Give back cheque',
      CASH_ACTION: 'Cash cheque',
      RELAPSE_ACTION: 'Cancel cashing of cheque',
    },
  },
};
