import type { tours as english } from '../en/tours';

export const tours: typeof english = {
  otp: {
    text1: 'دریافت فوری رمز',
    text2: 'بدون نیاز به اینترنت',
    text3: 'بدون نیاز به نصب برنامه دیگر',
  },
};
