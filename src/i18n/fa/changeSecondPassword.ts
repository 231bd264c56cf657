import type { changeSecondPassword as english } from '../en/changeSecondPassword';

export const changeSecondPassword: typeof english = {
  title: 'رمز دوم',
  secondPinDescription: 'این رمز برای پرداخت و انتقال وجه استفاده می‌شود.',
  helpText: 'رمز دوم فعلی و رمز دوم جدید را وارد کنید.',
  currentPassword: 'رمز دوم فعلی',
  newPassword: 'رمز دوم جدید',
  retypeNewPassword: 'تکرار رمز دوم جدید',
  changePassword: 'تغییر رمز دوم',
  changeSecondPasswordSuccess: 'رمز دوم شما با موفقیت تغییر کرد.',
  secondPin: 'رمز دوم',
  secondPinTitle: 'رمز دوم',
  unknownIfSwitched:
    'با این حال شاید تغییر شما انجام شده باشد. برای دیدن نتیجه، رمز دوم کارت را دوباره باز کنید.',
  staticPinTitle: 'رمز ایستا',
  otpPassword: 'رمز پویا',
  ChangeSecondPin: 'تنظیمات رمز دوم',
  blockedEpaymentStatusInfo:
    'رمز دوم شما به دلایل امنیتی مسدود شده است.\nبرای فعال‌سازی دوباره، از گزینه‌های زیر استفاده کنید.',
  secondPinType: 'نوع رمز دوم',
  dynamicSecondPinGuide: 'رمزی یک‌بارمصرف که به‌جای رمز دوم ایستا با پیامک برای شما ارسال می‌شود.',
  staticSecondPinGuide: 'رمز دوم ثابتی که به دارندگان کارت بانکی داده می‌شود.',
  limitedStaticPinDescription: 'رمز ایستا برای تراکنش‌های کمتر از ۱۰۰ هزار تومان',
  limitedStaticPinGuide: 'رمز ایستا با سقف روزانه ۱۰۰ هزار تومان',
  unLimitedStaticPinGuide: 'رمز ایستا بدون محدودیت مبلغ تراکنش',
  blockEpaymentTitle: 'رمز دوم شما مسدود است.\n\nبرای پیگیری، به خودپرداز یا شعبه‌های بانک {0} مراجعه کنید.',
  warmEpaymentTitle:
    'رمز دوم شما موقتاً مسدود است.\nبه یکی از خودپردازهای بانک مراجعه کنید یا پس از ۲۴ ساعت دوباره تلاش کنید.',
  ticketInputMustBeValue: 'کد امنیتی را وارد کنید.',
  staticPinActivatedTitle: 'برای فعال‌سازی رمز دوم ایستا، به خودپرداز بانک {0} مراجعه کنید.',
  setCardSecondPin: 'ثبت رمز دوم',
  secondPinAndRepeatMismatch: 'رمز دوم و تکرار آن یکسان نیست.',
  unknownExpiry: 'تاریخ انقضای این کارت مشخص نیست. برای تعیین رمز به شعبه مراجعه کنید.',
  minLengthSecondPin: 'رمز دوم از حداقل مجاز کوتاه‌تر است.',
  setSecondPasswordSuccess: 'رمز دوم شما با موفقیت ثبت شد.',
  cardTitle: 'کارت',
  cardEPaymentStatus: {
    OK: 'فعال',
    BlOCK: 'مسدود',
    WARM: 'مسدود موقت',
    INACTIVE: 'غیرفعال',
  },
  agreement: 'توافق‌نامه',
  setCardSecondPinAgreement:
    '● با رمز دوم ایستا می‌توانید تا سقفی که بانک مرکزی تعیین کرده است خرید اینترنتی انجام دهید.\n\n● رمز دوم کارت باید حداقل ۵ و حداکثر ۱۲ رقم باشد.\n\n● تأیید می‌کنم که شماره کارت، CVV2، تاریخ انقضا و رمز واردشده درست و متعلق به من است.\n\n● مسئولیت هرگونه سوءاستفاده پس از افشای رمز بر عهده مشتری است.',
  changeCardSecondPinAgreement:
    '● با رمز دوم ایستا می‌توانید تا سقفی که بانک مرکزی تعیین کرده است خرید اینترنتی انجام دهید.\n\n● رمز دوم کارت باید حداقل ۵ و حداکثر ۱۲ رقم باشد.\n\n● تأیید می‌کنم که شماره کارت، CVV2، تاریخ انقضا و رمز واردشده درست و متعلق به من است.\n\n● مسئولیت هرگونه سوءاستفاده پس از افشای رمز بر عهده مشتری است.',
  otpHint1: 'اگر رمز پویا را غیرفعال کنید، فقط رمز ایستا قابل استفاده است.',
  otpHint2:
    'رمز دوم پویا فقط برای کارت‌هایی قابل استفاده است که رمز دوم آن‌ها از یکی از درگاه‌های بانک فعال شده باشد.',
  otpHint3: 'رمز اول پویا فقط برای کارت‌هایی در دسترس است که رمز اول آن‌ها قبلاً فعال شده باشد.',
};
