import type { map as english } from '../en/map';

export const map: typeof english = {
  branch: 'شعبه',
  atm: 'خودپرداز',
  name: 'نام',
  address: 'نشانی',
  phoneNumber: 'شماره تلفن',
  faxNumber: 'شماره نمابر',
  currentLocation: 'موقعیت فعلی من',
  exceptions: {
    emptyBranchList: 'شعبه‌ای پیدا نشد.',
    emptyAtmList: 'خودپردازی پیدا نشد.',
    cannotAccessCurrentLocation: 'دسترسی به موقعیت فعلی شما ممکن نیست.',
  },
};
