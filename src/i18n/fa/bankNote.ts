import type { bankNote as english } from '../en/bankNote';

export const bankNote: typeof english = {
  screenTitle: '  ',
  screenSubtitle: 'یادداشت‌های بانک',
  alertTitle: 'یادداشت بانک',
  buttons: {
    readMore: 'ادامه مطلب',
    close: 'بستن',
  },
};
