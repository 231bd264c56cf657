export const changeSecondPassword = {
  title: 'Second password',
  secondPinDescription: 'This password is used for payment and fund transfers',
  helpText: 'Please enter current and new second password',
  currentPassword: 'Current password',
  newPassword: 'New password',
  retypeNewPassword: 'Repeat new password',
  changePassword: 'Change static second password',
  changeSecondPasswordSuccess: 'Your second password has been successfully changed',
  secondPin: 'Second PIN',
  secondPinTitle: 'Second PIN',
  unknownIfSwitched:
    'The bank did not answer, so we cannot tell whether your change is valid. Open the second PIN of the card again to see.',
  staticPinTitle: 'Static pin',
  otpPassword: 'OTP password',
  ChangeSecondPin: 'Second pin settings',
  blockedEpaymentStatusInfo:
    'For security reasons, your second password has been blocked.\nPlease use the options below to reactivate.',
  secondPinType: 'Second PIN type',
  dynamicSecondPinGuide:
    'It is a single use password that sends for you a text message instead of a static second password.',
  staticSecondPinGuide: 'The static second password given to bank card holders',
  limitedStaticPinDescription: 'Static password for transactions less than 1,000,000 Rial',
  limitedStaticPinGuide: 'Static password for transactions less than 1,000,000 Rials',
  unLimitedStaticPinGuide: 'Static password without limit on transaction amount',
  blockEpaymentTitle:
    'Your second password is blocked\n\nTo follow up, please refer to ATM or {0} Bank branches',
  warmEpaymentTitle: 'Your second password is temporarily blocked\nPlease try again later',
  ticketInputMustBeValue: 'The ticket input should not be empty',
  staticPinActivatedTitle: 'Refer to {0} Bank ATM to activate the static second password',
  setCardSecondPin: 'Register the second password',
  secondPinAndRepeatMismatch: 'The second password and repetition are not the same',
  unknownExpiry: 'The expiry date of this card is not known here. A branch can set its PIN.',
  minLengthSecondPin: 'The entered value is less than the limit',
  setSecondPasswordSuccess: 'Your second password is successfully generated',
  cardTitle: 'Card',
  cardEPaymentStatus: {
    OK: 'Active',
    BlOCK: 'Block',
    WARM: 'Temporarily blocked',
    INACTIVE: 'Inactive',
  },
  agreement: 'Agreement',
  setCardSecondPinAgreement:
    '● With a static second PIN, you can make online purchases within the amount limit set by the Central Bank.\n\n● The second card PIN must be at least 6 and no more than 12 digits.\n\n● I confirm that the card number, CVV2, expiry date and PIN entered are correct and belong to me.\n\n● The customer is responsible for any misuse after disclosure of the PIN.',
  changeCardSecondPinAgreement:
    '● With a static second PIN, you can make online purchases within the amount limit set by the Central Bank.\n\n● The second card PIN must be at least 6 and no more than 12 digits.\n\n● I confirm that the card number, CVV2, expiry date and PIN entered are correct and belong to me.\n\n● The customer is responsible for any misuse after disclosure of the PIN.',
  otpHint1: 'If you deactivate OTP, only static pin can be used.',
  otpHint2:
    'For changing card OTP status, please go to the card management in your mobile app or internet bank.',
  otpHint3: 'First dynamic pin (OTP) is available for card that has already enabled their first pin.',
};
