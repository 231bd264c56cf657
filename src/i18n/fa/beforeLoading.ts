import type { beforeLoading as english } from '../en/beforeLoading';

export const beforeLoading: typeof english = {
  general: {
    error: 'خطا',
    tryAgain: 'تلاش دوباره',
  },
  exceptions: {
    connection_failed_title: 'پاسخی از سرور دریافت نشد',
    connection_failed: 'ارتباط با بانک برقرار نشد. لطفاً دوباره تلاش کنید.',
    general_unknown: 'این خدمت در حال حاضر در دسترس نیست.',
    general_error: 'در حال حاضر انجام درخواست شما ممکن نیست. لطفاً کمی بعد دوباره تلاش کنید.',
    noConnection: 'اتصال اینترنت برقرار نیست یا ضعیف است.',
  },
};
