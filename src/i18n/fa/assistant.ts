import type { assistant as english } from '../en/assistant';

export const assistant: typeof english = {
  welcomeMsg: 'چطور می‌توانم کمکتان کنم؟',
  typing: 'بنویسید…',
  recording: 'در حال شنیدن…',
  recordFailed: 'صدای شما واضح نبود. دوباره تلاش کنید.',
  textFailed: 'انجام درخواست شما ممکن نیست. دوباره تلاش کنید.',
  pleaseWait: 'لطفاً صبر کنید…',
  processing: 'در حال پردازش…',
  hintTitle: 'برای نمونه:',
  showAll: 'نمایش همه',
  retry: 'تلاش مجدد',
  choose: {
    destinations: 'مقصد را انتخاب کنید',
    card_deposit: 'کارت یا سپرده را انتخاب کنید',
    card: 'کارت را انتخاب کنید',
    deposit: 'سپرده را انتخاب کنید',
    item: 'یک مورد را انتخاب کنید',
  },
  hintSample: {
    item1: 'صورت‌حساب سپرده‌ام را نشان بده',
    item2: '۲۰۰ هزار تومان به کارت ۶۲۱۹… منتقل کن',
    item3: 'یک میلیون تومان به کارت خیریه منتقل کن',
    item4: 'ده میلیون تومان به سپرده پس‌انداز منتقل کن',
    item5: 'موجودی سپرده قرض‌الحسنه چقدر است؟',
  },
  error: {
    nothingDetect: 'صدایی دریافت نشد. دوباره تلاش کنید.',
    starting: 'دریافت درخواست شما انجام نشد. دوباره تلاش کنید.',
    processing: 'پردازش درخواست شما انجام نشد. دوباره تلاش کنید.',
    noDestinationAvailable: 'مقصدی برای انتقال پیدا نشد. دوباره تلاش کنید.',
    permissionAccess: 'دسترسی به میکروفون و حافظه دستگاه لازم است.',
    amountNotDetect: 'مبلغ انتقال را هم بگویید.',
    invalidSourceForTransaction: 'دریافت صورت‌حساب برای مورد انتخاب‌شده ممکن نیست.',
    invalidSourceForBalance: 'دریافت موجودی برای مورد انتخاب‌شده ممکن نیست.',
    depositListNotLoaded: 'دریافت فهرست سپرده‌ها انجام نشد.',
  },
};
