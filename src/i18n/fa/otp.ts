import type { otp as english } from '../en/otp';

export const otp: typeof english = {
  types: {
    MODERN_FIRST_PASSWORD: 'رمز ورود',
    MODERN_SECOND_PASSWORD: 'رمز انتقال وجه',
    CARD_FIRST_PASSWORD: 'رمز اول کارت',
    CARD_SECOND_PASSWORD: 'رمز دوم کارت',
    BRANCH: 'رمز سامانه شعبه',
  },
  authenticationScreen: {
    login: {
      loginButton: 'ورود',
      description: 'برای ورود به {0} یک رمز انتخاب کنید.',
      otpLoginPassword: 'رمز ورود به {0}',
      password: 'رمز ورود',
      enterOtpLoginPassword: 'رمز ورود را وارد کنید.',
      invalidPassword: 'رمز واردشده درست نیست.',
      waitSeconds: 'رمز چند بار نادرست وارد شد. {0} ثانیه دیگر دوباره امتحان کنید.',
      waitMinutes: 'رمز چند بار نادرست وارد شد. {0} دقیقه دیگر دوباره امتحان کنید.',
      forgotPassword: 'رمز خود را فراموش کرده‌اید؟',
      activateAgain: 'فعال‌سازی دوباره',
      resetOtpConfirm: 'فعال‌سازی دوباره {0}',
      resetOtpDescription: 'با تأیید شما، همه رمزهای فعال پاک می‌شود و باید فعال‌سازی را دوباره انجام دهید.',
      noConnectionToGetConfig: 'برای دریافت تنظیمات اولیه، از اتصال اینترنت خود مطمئن شوید.',
    },
    loginConfig: {
      enterRepeatPassword: 'تکرار رمز',
      passwordAndRepeatMismatch: 'رمز جدید و تکرار آن یکسان نیست.',
      activateBiometricLoginWith: 'با فعال‌سازی %BIOMETRIC_TYPE%، به‌آسانی و بدون وارد کردن رمز وارد شوید.',
    },
  },
  mainScreen: {
    copied: 'کپی شد.',
    deactivateOtpConfirm: 'آیا از غیرفعال‌سازی %OTP_TITLE% مطمئن هستید؟',
    deactivate: 'غیرفعال‌سازی',
    cardsManagement: 'مدیریت کارت‌ها',
    activateNewOtp: 'فعال‌سازی رمز جدید',
    activationDescription: 'برای شروع، اولین رمز خود را فعال کنید.',
    help: {
      item1: 'برای کپی کردن رمز، روی آن بزنید.',
    },
  },
  qrScannerScreen: {
    title: 'اسکن کد QR',
    scanOptions: 'اسکن کارت یا کد QR',
    scanBtnTitle: 'اسکن کد QR',
    scannerFormatError: 'کد QR اسکن‌شده معتبر نیست.',
    scannerError: 'کد QR اسکن‌شده معتبر نیست.',
  },
  qrTypeScreen: {
    title: 'نوع کد QR',
    selectOtpType: 'نوع کد QR اسکن‌شده را انتخاب کنید.',
  },
  repeatPasswordScreen: {
    title: 'تکرار رمز',
  },
  verificationCodeEntryScreen: {
    title: 'کد امنیتی',
    enterVerificationCode: 'کد امنیتی پیامک‌شده را وارد کنید.',
    clickOnLinkVerificationCode:
      'پیامکی با لینک فعال‌سازی برای شما ارسال می‌شود. برای ادامه فعال‌سازی، لینک داخل پیامک را باز کنید.',
    codeNotReceivedWithQR: 'اگر کد امنیتی را دریافت نکرده‌اید، کد QR جدیدی بگیرید و آن را دوباره اسکن کنید.',
    codeNotReceivedWithSelfActivation: 'اگر کد امنیتی را دریافت نکردید، {0}',
    linkNotReceivedWithSelfActivation: 'اگر پیامک حاوی لینک را دریافت نکردید، {0}',
    pressSendAgain: '«ارسال دوباره» را بزنید.',
    pleaseWait: 'لطفاً صبر کنید.',
    sendAgain: 'ارسال دوباره',
  },
  settingsScreen: {
    title: 'تنظیمات',
    subTitle: 'تنظیمات رمزساز',
    changeOtpLoginPassword: 'تغییر رمز ورود به {0}',
    activateBiometricLoginWith: 'فعال‌سازی ورود با %BIOMETRIC_TYPE%',
    currentPassword: 'رمز فعلی',
    newPassword: 'رمز جدید',
    newPasswordRepeat: 'تکرار رمز جدید',
    fillAllInputs: 'لطفاً همه موارد خالی را پر کنید.',
    newPasswordAndRepeatMismatch: 'رمز جدید و تکرار آن یکسان نیست.',
    newPasswordLength: 'رمز باید {0} رقم باشد.',
    invalidPassword: 'رمز فعلی درست نیست.',
    settingChanges: 'تغییر تنظیمات',
  },
  migrationScreen: {
    enterYourInfo: 'اطلاعات خود را وارد کنید.',
    nationalCode: 'کد ملی',
    password: 'رمز {0}',
    enterPassword: 'رمز {0} را وارد کنید.',
    enterNationalCode: 'کد ملی خود را وارد کنید.',
    couldNotLoginActivateAgain:
      'ورود به {0} انجام نشد. مطمئن شوید ساعت گوشی با ساعت رسمی کشور یکی است. اگر مشکل ادامه داشت، باید فعال‌سازی را دوباره انجام دهید.',
  },
  activationMethodScreen: {
    title: 'روش فعال‌سازی',
    selectMethod: 'روش فعال‌سازی را انتخاب کنید.',
    activateByUserAndPass: 'فعال‌سازی با نام کاربری و رمز عبور',
    activateByQr: 'فعال‌سازی با کد QR',
    activateByUserAndPassDescription: 'نام کاربری و رمز عبور یکی از درگاه‌های بانک را وارد کنید.',
    activateByQrDescription: 'کد QR دریافتی از بانک را اسکن کنید.',
  },
  channelAuthenticationScreen: {
    title: 'احراز هویت',
    username: 'نام کاربری {0}',
    password: 'رمز عبور {0}',
    enterUsernameAndPassword: 'نام کاربری و رمز عبور {0} خود را وارد کنید.',
    chosenChannel: 'درگاه انتخابی',
  },
  otpTypeScreen: {
    title: 'نوع رمز',
    selectOtpType: 'نوع رمز را انتخاب کنید.',
  },
  otpActivationCardScreen: {
    title: 'رمز کارت‌ها',
    selectCard: '«{0}» کارت‌های خود را فعال یا غیرفعال کنید.',
    cardOtpType: {
      CARD_FIRST_PASSWORD: 'رمز اول',
      CARD_SECOND_PASSWORD: 'رمز دوم',
    },
  },
  exceptions: {
    invalid_credential_error: {
      qrActivation: 'کد امنیتی واردشده درست نیست. کد QR جدیدی بگیرید و فعال‌سازی را دوباره انجام دهید.',
      selfActivation: 'کد امنیتی واردشده درست نیست. «ارسال دوباره» را بزنید و کد جدید را وارد کنید.',
      selfLinkActivation: 'کد امنیتی درست نیست. فعال‌سازی را دوباره انجام دهید.',
    },
    physical_token_already_exist_exceptions:
      'شما دستگاه رمزساز دریافت کرده‌اید و فعال‌سازی از اینجا ممکن نیست. لطفاً به شعبه مراجعه کنید.',
    invalid_user_error: 'کد ملی درست نیست.',
    general_unknown: 'این خدمت در حال حاضر در دسترس نیست. از اتصال اینترنت خود مطمئن شوید.',
    invalid_card_error: 'اطلاعات کارت درست نیست.',
    short_password: 'رمز کوتاه است.',
  },
  bottomHelp: 'برای ساخت رمز درست، ساعت گوشی باید با ساعت رسمی کشور یکی باشد.',
};
