import type { depositStatusTypes as english } from '../en/depositStatusTypes';

export const depositStatusTypes: typeof english = {
  CLOSE: 'بسته',
  OPEN: 'باز',
  NEGATIVE_BLOCK: 'مسدود برای برداشت',
  POSITIVE_BLOCK: 'مسدود برای واریز',
  BLOCK: 'مسدود',
  RESTING: 'راکد',
  OLD: 'قدیمی',
  OPENING: 'در حال افتتاح',
  undefined: '-',
};
