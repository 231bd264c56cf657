import type { digits as english } from '../en/digits';

export const digits: typeof english = {
  and: ' و ',
  zero: 'صفر',
  one: 'یک',
  two: 'دو',
  three: 'سه',
  four: 'چهار',
  five: 'پنج',
  six: 'شش',
  seven: 'هفت',
  eight: 'هشت',
  nine: 'نه',
  thousand: 'هزار',
  million: 'میلیون',
  billion: 'میلیارد',
  trillion: 'تریلیون',
};
