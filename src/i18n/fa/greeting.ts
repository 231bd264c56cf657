import type { greeting as english } from '../en/greeting';

export const greeting: typeof english = {
  goodDay: 'روز بخیر',
  goodNight: 'شب بخیر',
};
