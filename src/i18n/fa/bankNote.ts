import type { bankNote as english } from '../en/bankNote';

export const bankNote: typeof english = {
  screenTitle: '  ',
  screenSubtitle: 'اطلاعیه‌های بانک',
  alertTitle: 'اطلاعیه بانک',
  buttons: {
    readMore: 'ادامه مطلب',
    close: 'بستن',
  },
};
