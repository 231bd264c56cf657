interface Change {
  readonly version: string;
  /** "global", or the permission without which the change doesn't matter to the customer. */
  readonly key: string;
  readonly english: string;
  readonly persian: string;
}

/** What is new in each version of this app, newest version first. */
export const ClientChangeList: readonly Change[] = [
  {
    version: '2.17.10',
    key: 'global',
    english: 'Reported problems fixed and the look improved',
    persian: 'رفع اشکال‌های گزارش‌شده و بهبود ظاهر برنامه',
  },
  {
    version: '2.17.3',
    key: 'global',
    english: 'Open a second deposit',
    persian: 'افتتاح سپرده دوم',
  },
  {
    version: '2.16.7',
    key: 'getCardAllowedDeposits',
    english: 'Change the deposit linked to a card',
    persian: 'تغییر سپرده متصل به کارت',
  },
  {
    version: '2.16.4',
    key: 'global',
    english: 'Share card, deposit and IBAN numbers as a QR code from card and deposit management',
    persian: 'اشتراک‌گذاری شماره کارت، سپرده و شبا با کد QR از بخش مدیریت کارت و سپرده',
  },
  {
    version: '2.16.0',
    key: 'inquiryChequeOwnerStatus',
    english: "Check the credit of a cheque's issuer",
    persian: 'استعلام اعتبار صادرکننده چک',
  },
  {
    version: '2.15.10',
    key: 'global',
    english: 'Dark display',
    persian: 'نمایش تیره',
  },
  {
    version: '2.15.8',
    key: 'closeDeposit',
    english: 'Close deposits in the app',
    persian: 'بستن سپرده در برنامه',
  },
  {
    version: '2.15.3',
    key: 'registerDebitCard',
    english: 'Request a debit card',
    persian: 'درخواست صدور کارت نقدی',
  },
  {
    version: '2.15.1',
    key: 'getActiveDevices',
    english: 'Manage the devices that receive notifications',
    persian: 'مدیریت دستگاه‌های دریافت‌کننده اعلان',
  },
  {
    version: '2.14.3',
    key: 'twoPhaseLoginWithFaceAuthentication',
    english: 'Log in with your face when the SMS does not arrive',
    persian: 'ورود با احراز هویت چهره در صورت نرسیدن پیامک',
  },
  {
    version: '2.14.2',
    key: 'registerDefineCustomerOrder',
    english: 'Open an account with an amount of your choice',
    persian: 'افتتاح سپرده با مبلغ دلخواه',
  },
  {
    version: '2.14.1',
    key: 'issueVirtualGiftCardByCard',
    english: 'Charge a gift card',
    persian: 'شارژ کارت هدیه',
  },
];
