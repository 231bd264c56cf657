import type { changeUserPassInFirstLogin as english } from '../en/changeUserPassInFirstLogin';

export const changeUserPassInFirstLogin: typeof english = {
  welcome: 'خوش آمدید',
  welcomeMessage:
    'با نام کاربری و رمز عبور فعلی خود وارد شده‌اید. برای امنیت بیشتر حساب کاربری، نام کاربری و رمز عبور جدیدی انتخاب کنید.',
  welcomeMessageForPassword:
    'با رمز عبور فعلی خود وارد شده‌اید. برای امنیت بیشتر حساب کاربری، رمز عبور جدیدی انتخاب کنید.',
  internetBankMessage:
    'با نام کاربری و رمز عبور فعلی خود وارد شده‌اید. برای امنیت بیشتر حساب کاربری، نام کاربری و رمز عبور خود را از اینترنت‌بانک تغییر دهید.',
  internetBankMessageForPassword:
    'با رمز عبور فعلی خود وارد شده‌اید. برای امنیت بیشتر حساب کاربری، رمز عبور خود را از اینترنت‌بانک تغییر دهید.',
  title: 'تغییر نام کاربری و رمز عبور',
  titleForPassword: 'تغییر رمز عبور',
  success: 'نام کاربری و رمز عبور تغییر کرد',
  successForPassword: 'رمز عبور تغییر کرد',
  successMessage: 'از این پس با نام کاربری و رمز عبور جدید وارد شوید.',
  successMessageForPassword: 'از این پس با رمز عبور جدید وارد شوید.',
  changeDefaultUsername: {
    minAndMax: 'نام کاربری باید حداقل {0} و حداکثر {1} کاراکتر باشد.',
    requiredRules: 'نام کاربری باید حرف انگلیسی و عدد داشته باشد.',
    originalUsernameRules: 'نام کاربری می‌تواند نقطه (.)، خط تیره (-) و زیرخط (_) داشته باشد.',
  },
  changeDefaultPassword: {
    minAndMax: 'رمز عبور باید حداقل {0} و حداکثر {1} کاراکتر باشد.',
    originalPasswordRules:
      'رمز عبور باید حرف کوچک و بزرگ انگلیسی، عدد و نمادهایی مانند !، @، #، $ و % داشته باشد.',
    passwordSecurityHint: 'از نام، نام خانوادگی و شماره‌های شخصی خود در رمز عبور استفاده نکنید.',
  },
  telephoneRules: 'فقط از رقم استفاده کنید؛ تلفن کلید دیگری ندارد.',
  usernameHintInSignupScreen:
    'نام کاربری باید ترکیبی از حرف انگلیسی و عدد باشد. می‌توانید از نقطه (.)، خط تیره (-) و زیرخط (_) هم استفاده کنید.',
};
