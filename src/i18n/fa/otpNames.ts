import type { otpNames as english } from '../en/otpNames';

export const otpNames: typeof english = {
  zarvin: 'رمزساز زروین',
  nilab: 'رمزساز نیلاب',
};
