import type { agreementComponent as english } from '../en/agreementComponent';

export const agreementComponent: typeof english = {
  prefix: 'شرایط و مقررات{0}',
  postfix: 'را خوانده‌ام و می‌پذیرم.',
  termsAndConditions: 'شرایط و مقررات',
};
