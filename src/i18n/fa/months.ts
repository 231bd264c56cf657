import type { months as english } from '../en/months';

export const months: typeof english = {
  toGregorianDate: {
    january: 'ژانویه',
    february: 'فوریه',
    march: 'مارس',
    april: 'اوریل',
    may: 'مه',
    june: 'ژوئن',
    july: 'جولای',
    august: 'اوت',
    september: 'سپتامبر',
    october: 'اکتبر',
    november: 'نوامبر',
    december: 'دسامبر',
  },
  toJalaliDate: {
    farvardin: 'فروردین',
    ordibehesht: 'اردیبهشت',
    khordad: 'خرداد',
    tir: 'تیر',
    mordad: 'مرداد',
    shahrivar: 'شهریور',
    mehr: 'مهر',
    aban: 'آبان',
    azar: 'آذر',
    dey: 'دی',
    bahman: 'بهمن',
    esfand: 'اسفند',
  },
};
