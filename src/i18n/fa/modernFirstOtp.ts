import type { modernFirstOtp as english } from '../en/modernFirstOtp';

export const modernFirstOtp: typeof english = {
  autoUpdateHint: '{0} به‌صورت خودکار وارد می‌شود.',
  modernFirstOtpIsNotActive: 'برای دریافت خودکار کد، رمزساز را باز و فعال کنید.',
  getFromOtpGenerator: 'دریافت {0} از رمزساز',
  getTicketBySms: 'دریافت کد امنیتی با پیامک',
  enterTicket: 'کد امنیتی را وارد کنید.',
  codeNotReceived: 'اگر کد امنیتی را دریافت نکردید، {0}',
  pressSendAgain: '«ارسال دوباره» را بزنید.',
  sendAgain: 'ارسال دوباره',
  ticketSent: 'کد امنیتی به شماره موبایل شما ارسال شد.',
  enterOtpPass: 'برای دریافت کد، رمز ورود رمزساز را وارد کنید.',
  pleaseWaitForNewOtp: 'لطفاً تا ساخته شدن رمز جدید صبر کنید.',
};
