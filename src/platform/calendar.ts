import { isLeapJalaaliYear, jalaaliMonthLength, toGregorian, toJalaali } from 'jalaali-js';

/** Months and days count from 1, in both calendars. */
export interface DateFields {
  readonly year: number;
  readonly month: number;
  readonly day: number;
}

export function toJalaliFields({ year, month, day }: DateFields): DateFields {
  const { jy, jm, jd } = toJalaali(year, month, day);
  return { year: jy, month: jm, day: jd };
}

export function toGregorianFields({ year, month, day }: DateFields): DateFields {
  const { gy, gm, gd } = toGregorian(year, month, day);
  return { year: gy, month: gm, day: gd };
}

export const isJalaliLeapYear = (year: number): boolean => isLeapJalaaliYear(year);

export const getJalaliMonthLength = (year: number, month: number): number => jalaaliMonthLength(year, month);

/** A date without a time; scripts read it as midnight in Greenwich, people as midnight at home. */
const DATE_ONLY = /^\d{4}-\d{2}-\d{2}$/;

/** Milliseconds since 1970 of an ISO 8601 text; one without an offset is local time. NaN when unreadable. */
export const readTime = (text: string): number =>
  Date.parse(text.length === 10 && DATE_ONLY.test(text) ? `${text}T00:00` : text);
