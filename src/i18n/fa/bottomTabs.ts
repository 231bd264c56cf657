import type { bottomTabs as english } from '../en/bottomTabs';

export const bottomTabs: typeof english = {
  home: 'خانه',
  dashboard: 'داشبورد',
  pandrel: 'پندرل',
  profile: 'پروفایل',
  cardAndDeposit: 'کارت و سپرده',
  transfer: 'انتقال',
};
