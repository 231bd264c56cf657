import type { branch as english } from '../en/branch';

export const branch: typeof english = {
  emptyBranchList: 'شعبه‌ای برای نمایش وجود ندارد.',
  code: 'کد شعبه',
  phoneNumber: 'شماره تلفن',
  fax: 'نمابر',
  address: 'نشانی',
  unKnown: 'نامشخص',
  branches: 'شعبه‌ها',
};
