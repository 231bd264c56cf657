import type { intros as english } from '../en/intros';

export const intros: typeof english = {
  otp: {
    title1: 'رمز فوری',
    title2: 'بدون اینترنت',
    title3: 'امن',
    description1: 'عملیات بانکی خود را بدون انتظار برای پیامک انجام دهید.',
    description2: 'رمزهای خود را هر جا که هستید، حتی بدون اینترنت، دریافت کنید.',
    description3: 'رمزها روی گوشی خودتان ساخته و فقط به شما نشان داده می‌شود.',
  },
};
