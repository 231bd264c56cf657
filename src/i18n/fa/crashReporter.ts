import type { crashReporter as english } from '../en/crashReporter';

export const crashReporter: typeof english = {
  title: '',
  message: 'در انجام درخواست شما خطایی پیش‌بینی‌نشده رخ داد. کارشناسان بانک آن را بررسی می‌کنند.',
  messageForAlert: 'برای عملکرد درست، برنامه باید دوباره اجرا شود.',
  button: 'باشه',
};
