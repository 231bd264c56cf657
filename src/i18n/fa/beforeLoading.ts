import type { beforeLoading as english } from '../en/beforeLoading';

export const beforeLoading: typeof english = {
  general: {
    yes: 'بله',
    no: 'خیر',
    error: 'خطا',
    tryAgain: 'تلاش مجدد',
  },
  exceptions: {
    connection_failed_title: 'پاسخی از سرور دریافت نشد',
    connection_failed: 'ارتباط با بانک برقرار نشد. لطفاً دوباره تلاش کنید.',
    general_unknown: 'این خدمت در حال حاضر در دسترس نیست.',
    general_error: 'در حال حاضر انجام درخواست شما ممکن نیست. لطفاً کمی بعد دوباره تلاش کنید.',
    noConnection: 'اتصال اینترنت برقرار نیست یا ضعیف است.',
    pageNotShown: 'نمایش این صفحه ممکن نیست.',
  },
  messages: {
    confirmExit: 'برای خروج از برنامه، دکمه بازگشت را دوباره بزنید.',
  },
  login: {
    exitAppAlertTitle: 'خروج از برنامه',
    areYouSure: 'آیا مطمئن هستید؟',
  },
  crashReporter: {
    title: '',
    message: 'در انجام درخواست شما خطایی پیش‌بینی‌نشده رخ داد. کارشناسان بانک آن را بررسی می‌کنند.',
    messageForAlert: 'برای عملکرد درست، برنامه باید دوباره اجرا شود.',
    button: 'متوجه شدم',
  },
};
