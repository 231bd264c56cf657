import type { polpay as english } from '../en/polpay';

export const polpay: typeof english = {
  screenTitle: 'پرداخت پل',
  polpayAgreement:
    '● با وارد کردن شماره شبا به‌جای اطلاعات کامل کارت، در درگاه‌های اینترنتی سریع‌تر پرداخت کنید.\n\n● به کسب‌وکارها اجازه دهید تا سقفی که خودتان تعیین می‌کنید، مستقیم از سپرده شما برداشت کنند.\n\n● کسب‌وکارها می‌توانند لینک پرداخت برای شما بفرستند تا بدون وارد کردن کارت مقصد، مبلغ و سایر اطلاعات، با شبا پرداخت کنید.',
  polpayConfirmTitle: 'پرداخت پل برای سپرده شماره ',
  polpayConfirmActivationDescription:
    'فعال‌سازی شبا در سامانه پرداخت پل دو مرحله دارد که مرحله اول آن در این بخش انجام می‌شود.\n',
  polpayConfirmDeactivationDescription:
    'با غیرفعال‌سازی، استفاده از شبای این سپرده در کسب‌وکارهای طرف قرارداد پرداخت پل ممکن نخواهد بود.\n',
  polpaySuccessTitle: 'درخواست {0} پرداخت پل',
  polpaySuccessHeader: 'درخواست {0} ثبت شد.',
  polpaySuccessDescription: 'برای تأیید {0}، پیامکی به شما ارسال می‌شود.',
  polpayHeader: 'شباهایی که در سامانه پرداخت پل قابل استفاده است.\n',
};
