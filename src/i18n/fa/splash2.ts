import type { splash2 as english } from '../en/splash2';

export const splash2: typeof english = {
  isCustomerOfBank: {
    title: 'مشتری بانک {0} هستم',
    hint: 'ورود، بازیابی رمز عبور، ثبت‌نام',
  },
  isNotCustomerOfBank: {
    title: 'مشتری بانک {0} نیستم',
    hint: 'افتتاح سپرده بدون مراجعه به شعبه',
  },
  lang: 'فارسی',
  loginOrSignupHint: 'وارد شوید یا ثبت‌نام کنید.',
};
