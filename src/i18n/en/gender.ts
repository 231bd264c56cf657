export const gender = {
  MALE: 'Mr.',
  FEMALE: 'Mrs.',
  LEGAL: '',
  PUBLIC: '',
};
