import type { gender as english } from '../en/gender';

export const gender: typeof english = {
  MALE: 'آقای ',
  FEMALE: 'خانم ',
  LEGAL: '',
  PUBLIC: '',
};
