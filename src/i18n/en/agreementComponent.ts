export const agreementComponent = {
  prefix: 'I agree with{0} terms and conditions',
  postfix: '',
  termsAndConditions: 'Terms and Conditions',
};
