import type { drawer as english } from '../en/drawer';

export const drawer: typeof english = {
  widgetStore: 'پندرل',
  setting: 'تنظیمات',
  logout: 'خروج',
  firstLoginMessage: 'خوش آمدید! این اولین ورود شماست.',
  lastLogin: 'آخرین ورود',
  cif: 'شماره مشتری',
};
