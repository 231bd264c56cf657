import type { settingMenus as english } from '../en/settingMenus';

export const settingMenus: typeof english = {
  TransactionsSmsActivation: {
    title: 'دریافت پیامک تراکنش‌ها',
    description: 'برای هر تراکنش سپرده‌هایتان پیامک دریافت می‌کنید.',
    commission: ' بابت کارمزد اشتراک از سپرده انتخاب‌شده کم می‌شود.',
    commissionAmount: 'کارمزد اشتراک',
    mobile: 'شماره موبایل',
    changeMobile: 'تغییر شماره موبایل',
    subscriptionInfo:
      'پس از پایان اشتراک، اگر موجودی سپرده برای کارمزد کافی باشد، اشتراک به‌صورت خودکار تمدید می‌شود.',
    chooseDepositForCommission: 'سپرده برداشت کارمزد را انتخاب کنید.',
    successMsg: 'پیامک تراکنش‌ها تا %DATE% برای شما فعال شد.',
    alreadyActivated: 'این خدمت تا %DATE% برای شما فعال است.',
  },
  bankTransactionsSms: {
    title: 'پیامک تراکنش‌های بانکی',
    editRegisterMobileNumber: {
      title: 'ثبت یا ویرایش شماره موبایل',
      description: 'شماره موبایلی را که پیامک تراکنش‌ها به آن ارسال می‌شود ثبت یا ویرایش کنید.',
    },
  },
  changePassword: {
    title: 'تغییر رمز عبور',
  },
  changeSecondPassword: {
    title: 'تغییر رمز دوم سپرده',
  },
  enableFingerPrint: {
    title: 'فعال‌سازی اثر انگشت',
  },
  enableFaceID: {
    title: 'فعال‌سازی تشخیص چهره',
  },
  changeUsername: {
    title: 'تغییر نام کاربری',
  },
  checkUpdate: {
    title: 'بررسی به‌روزرسانی',
  },
  calendar: {
    title: 'تقویم',
  },
  messageReception: {
    title: 'تنظیمات دریافت پیام',
    description: 'روش دریافت پیام‌های بانک را انتخاب کنید.',
  },
  changeMobileNumber: {
    title: 'تغییر شماره موبایل',
  },
  activateTransactionSms: {
    title: 'فعال‌سازی پیامک تراکنش‌ها',
  },
  branchesMap: {
    title: 'نقشه و شعبه‌ها',
  },
  branches: 'شعبه‌ها',
  map: 'نقشه',
  displaySetting: {
    alertAndroid: 'برای تغییر حالت نمایش، برنامه باید دوباره باز شود.',
    alertIOS: 'برای تغییر حالت نمایش، برنامه باید دوباره باز شود.',
    title: 'تنظیمات نمایش',
    dark: 'تاریک',
    dark2: 'تیره',
    light: 'روشن',
  },
  notSaved: 'انتخاب شما ذخیره نشد. شاید حافظه گوشی پر باشد؛ آن را خالی کنید و دوباره تلاش کنید.',
  languageSetting: {
    alert: 'برای تغییر زبان، برنامه باید دوباره باز شود.',
    title: 'تغییر زبان',
  },
  deActivateSmsAutoExtend: {
    title: 'لغو تمدید خودکار پیامک',
    description: 'با لغو تمدید خودکار، پس از پایان اشتراک، پیامک‌های بانک برای شما ارسال نمی‌شود.',
    success: 'تمدید خودکار پیامک لغو شد.',
  },
};
