export const changeCardsMainDeposit = {
  currentCardDeposit: 'Current Card Deposit',
  newCardDeposit: "Card's new deposit",
  depositOfFeeWithdraw: "Commission's deposit",
  changeCardMainDepositTitle: 'Change Card Main Deposit',
  chooseNewDeposit: 'Choose new Deposit',
  withdrawableAmount: 'Withdrawable amount',
  depositInsufficientFundError:
    'There is not enough balance to pay the commission, please choose another deposit.',
  exceptions: {
    customer_in_black_list_error: 'Customer is in black list',
    customer_is_incapable_error:
      'According to the instructions of the Central Bank, unfortunately, it is not possible to provide this service to you. For more information, visit the branch.',
    suspected_card_customer_error:
      'According to the instructions of the Central Bank it is not possible to provide this service to you. For more information, visit the branch.',
    commission_insufficient_fund_error: 'There is not enough balance to pay the commission.',
    illegal_deposit_state_error: 'The deposit status is not stable to complete the operation.',
    invalid_card_status_error: 'Card status is not valid for this action.',
    no_suitable_deposit_found: 'No suitable deposit was found to perform this operation.',
  },
};
