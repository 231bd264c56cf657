import type { validation as english } from '../en/validation';

export const validation: typeof english = {
  fillBlankInputs: 'لطفاً موارد خالی را پر کنید.',
  titleMustBeValue: 'عنوان را وارد کنید.',
  loginPlease: 'لطفاً ابتدا وارد شوید.',
  billListNotClearForPayment: 'فهرست قبض‌ها برای پرداخت آماده نیست.',
  passwordStrengthLevelInfo: 'سطح قدرت رمز عبور',
  passwordMinLength: 'حداقل طول رمز عبور',
  passwordIsLowerCase: 'حرف کوچک انگلیسی',
  passwordIsNonAlphaNumeric: 'نماد',
  passwordIsNumeric: 'عدد',
  passwordIsUpperCase: 'حرف بزرگ انگلیسی',
};
