export const pfm = {
  main: {
    financialManagement: ' Financial Management',
    total: 'Total',
    previousMonth: 'Previous month',
    nextMonth: 'Next month',
    noChartData: 'No Transaction was submitted',
  },
  transactions: {
    // The app joins these pieces to one sentence, in the order of a Persian sentence. Each contains the spaces that it
    // needs.
    atTime: ' at ',
    for: ' for ',
    buy: ' purchase from ',
    amount: ' amount ',
    referenceCode: ' with reference code ',
    is: '',
    balanceIs: ' balance after ',
    otherBuys: ' for other purchases ',
    otherIncome: ' other incomes ',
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
