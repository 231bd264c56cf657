export const validation = {
  fillBlankInputs: 'Please fill-in the blank fields',
  titleMustBeValue: 'The title should not leave blank',
  loginPlease: 'Please log in first',
  billListNotClearForPayment: 'The list of bills is not available for payment',
  passwordStrengthLevelInfo: 'Password strength level',
  passwordMinLength: 'Minimum length',
  passwordIsLowerCase: 'Small letter',
  passwordIsNonAlphaNumeric: 'Symbol',
  passwordIsNumeric: 'Number',
  passwordIsUpperCase: 'Capital letter',
};
