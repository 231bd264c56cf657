import type { signupUserMobile as english } from '../en/signupUserMobile';

export const signupUserMobile: typeof english = {
  title: 'ثبت شماره موبایل',
  hint: 'برای تأیید، شماره موبایل خود را وارد کنید.',
  codeHint: 'کد ارسال‌شده به {0} را وارد کنید.',
  success: 'شماره موبایل شما ثبت شد.',
  sendAgain: 'ارسال دوباره',
  sendAgainAtSec: 'ارسال دوباره تا {0} ثانیه دیگر',
  error: {
    mobileIsRequired: 'شماره موبایل خود را وارد کنید.',
    mobileNumberInvalid: 'شماره موبایل درست نیست.',
    invalidCode: 'کد واردشده درست نیست.',
    alreadySend: 'کد امنیتی قبلاً ارسال شده است. لطفاً کمی بعد دوباره تلاش کنید.',
  },
};
