export const changeFirstPin = {
  firstPin: 'First password',
  disableCardsFirstPinTitle: 'Set first pin',
  okCardsFirstPinTitle: 'Change first pin',
  activateBlockedCard: 'Reactivate',
  activateBlockedCardModalText: 'To activate, please fill out card information',
  setFirstPinDescription: 'The first password is used at ATMs and POS terminals',
  changeFirstPinDescription: 'You can change the password that is used for ATM and POS terminals',
  setCardFirstPin: 'Register the first password',
  firstPinAndRepeatMismatch: 'The first password and repetition are not the same',
  minLengthFirstPin: 'The entered value is less than the limit',
  setFirstPasswordSuccess: 'First password for card %cardNumber% is successfully activated',
  ChangeFirstPasswordSuccess: 'First password for card %cardNumber% is successfully changed',
  unblockCardSuccess: 'Card %cardNumber% is successfully activated',
  newFirstPassword: 'New password',
  retypeNewFirstPassword: 'Repeat new password',
  disableCardMessage: 'You have to set a pin for this card',
  setCardFirstPinAgreement:
    '● The first password of the card must be exactly 4 digits.\n\n● I confirm that the card number, CVV2, expiry date and PIN entered are correct and belong to me.\n\n● The customer is responsible for any misuse after disclosure of the PIN.',
  changeCardFirstPinAgreement:
    '● The first password of the card must be exactly 4 digits.\n\n● I confirm that the card number, CVV2, expiry date and PIN entered are correct and belong to me.\n\n● The customer is responsible for any misuse after disclosure of the PIN.',
  unblockCardAgreement:
    '● The card password must be exactly 4 digits.\n\n● I confirm that the card number, CVV2, expiry date and PIN entered are correct and belong to me.\n\n● The customer is responsible for any misuse after disclosure of the PIN.',
  agreementScreenTitle: 'Agreement',
};
