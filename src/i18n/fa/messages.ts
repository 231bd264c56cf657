import type { messages as english } from '../en/messages';
import { beforeLoading } from './beforeLoading';

export const messages: typeof english = {
  ...beforeLoading.messages,
  areYouSure: 'آیا مطمئن هستید؟',
  removeFromFavorites: 'این قبض از فهرست منتخب حذف شود؟',
  tryAgainLater: 'لطفاً کمی بعد دوباره تلاش کنید.',
  nothingFits: 'موردی با این فیلتر پیدا نشد.',
  showAll: 'نمایش همه',
  noItemToShow: 'موردی برای نمایش وجود ندارد.',
  barcodeInfo: 'دوربین را روبه‌روی بارکد بگیرید.',
  cardScannerInfo: 'دوربین را روبه‌روی کارت بگیرید.',
  pageOffersFile: '{0} می‌خواهد فایلی را در گوشی شما ذخیره کند: {1}',
  cameraAccess: 'برای ادامه، دسترسی به دوربین لازم است.',
  generatingPdf: 'در حال ساخت فایل PDF…',
  needReadWriteAccessForPDF: 'برای ساخت فایل PDF، دسترسی به حافظه دستگاه لازم است.',
  pdfGeneratingForLast30Days:
    'فایل PDF برای ۳۰ روز گذشته ساخته می‌شود. بازه زمانی را می‌توانید در بخش فیلتر تغییر دهید.',
  pdfGeneratingError: 'اطلاعاتی برای ساخت فایل PDF وجود ندارد.',
  generatingShareError: 'آماده‌سازی اطلاعات برای اشتراک‌گذاری انجام نشد.',
  copied: 'کپی شد.',
  phonePermissionError: 'برای ادامه، دسترسی به وضعیت تلفن لازم است.',
  enterTransactionsSmsMobileNumber: 'شماره موبایلی را که پیامک تراکنش‌ها به آن ارسال می‌شود وارد کنید.',
  unknownIfNumberChanged:
    'با این حال شاید شماره جدید شما ثبت شده باشد. اگر پیامک‌های بانک به آن نرسید، از ابتدا شروع کنید.',
  requestRegisteredSuccessfully: 'درخواست شما با موفقیت ثبت شد.',
  permissionsNotAllowed: 'دسترسی‌های لازم داده نشده است.',
  coveredByAnotherApp:
    'برنامه دیگری روی این برنامه باز است، مثلاً فیلتر نور صفحه یا حباب گفت‌وگو. برای حفظ امنیت شما، تا آن را نبندید لمس صفحه اثری ندارد.',
};
