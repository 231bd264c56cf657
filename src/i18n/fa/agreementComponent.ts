import type { agreementComponent as english } from '../en/agreementComponent';

export const agreementComponent: typeof english = {
  prefix: 'شرایط و قوانین{0}',
  postfix: 'را مطالعه کرده و می‌پذیرم.',
  termsAndConditions: 'شرایط و قوانین',
};
