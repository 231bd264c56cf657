import type { otpScreenTitles as english } from '../en/otpScreenTitles';

export const otpScreenTitles: typeof english = {
  zarvin: 'رمزساز زروین',
  nilab: 'رمزساز نیلاب',
};
