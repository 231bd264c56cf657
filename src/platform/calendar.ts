import { jalaaliMonthLength, toGregorian, toJalaali } from 'jalaali-js';

/** Months and days count from 1, in both calendars. */
export interface DateFields {
  readonly year: number;
  readonly month: number;
  readonly day: number;
}

/** The calendar library knows the leap years of these Gregorian years only, and throws for all others. */
const [FIRST_YEAR, LAST_YEAR] = [600, 3700];
const CYCLE = 400;

/**
 * How many years to subtract so that the calendar library knows the year. Always a multiple of 400 years, after which
 * both calendars match again, give or take a day. That is enough for "9999-12-31" and other dates that stand for
 * "never".
 */
function yearsBeyond(year: number): number {
  if (year > LAST_YEAR) return Math.ceil((year - LAST_YEAR) / CYCLE) * CYCLE;
  return year < FIRST_YEAR ? Math.floor((year - FIRST_YEAR) / CYCLE) * CYCLE : 0;
}

export function toJalaliFields({ year, month, day }: DateFields): DateFields {
  const beyond = yearsBeyond(year);
  const { jy, jm, jd } = toJalaali(year - beyond, month, day);
  return { year: jy + beyond, month: jm, day: jd };
}

export function toGregorianFields({ year, month, day }: DateFields): DateFields {
  const { gy, gm, gd } = toGregorian(year, month, day);
  return { year: gy, month: gm, day: gd };
}

export const getJalaliMonthLength = (year: number, month: number): number => jalaaliMonthLength(year, month);

/** Keeps the day, or takes the last day of the month if that is shorter. */
export function addJalaliMonths({ year, month, day }: DateFields, count: number): DateFields {
  const months = year * 12 + month - 1 + count;
  const [newYear, newMonth] = [Math.floor(months / 12), (months % 12) + 1];
  return { year: newYear, month: newMonth, day: Math.min(day, getJalaliMonthLength(newYear, newMonth)) };
}

/** A date without a time. `Date` reads it as midnight in UTC, but people mean midnight in local time. */
const DATE_ONLY = /^\d{4}-\d{2}-\d{2}$/;
const [LETTER_T, LETTER_Z, TWO_ZEROS] = [84, 90, 528];

const twoDigits = (text: string, at: number): number =>
  text.charCodeAt(at) * 10 + text.charCodeAt(at + 1) - TWO_ZEROS;

/**
 * Reads "2024-03-20T03:06:21.000Z", the form of nearly every date in the bank's answers. A long statement has tens of
 * thousands of them, and `Date.parse` takes several times as long.
 */
function readCommonForm(text: string): number | undefined {
  if (text.length !== 24 || text.charCodeAt(23) !== LETTER_Z || text.charCodeAt(10) !== LETTER_T) return;
  const year = twoDigits(text, 0) * 100 + twoDigits(text, 2);
  const [month, day, hour] = [twoDigits(text, 5), twoDigits(text, 8), twoDigits(text, 11)];
  const [minute, second] = [twoDigits(text, 14), twoDigits(text, 17)];
  const milliseconds = twoDigits(text, 20) * 10 + text.charCodeAt(22) - 48;
  if (month < 1 || month > 12 || day < 1 || day > 28 || hour > 23 || minute > 59 || second > 59) return;
  return Date.UTC(year, month - 1, day, hour, minute, second, milliseconds);
}

/** Milliseconds since 1970 written as text, as in the tables of the bank's forms. */
const MILLISECONDS = /^\d{11,14}$/;

/** Milliseconds since 1970 of an ISO 8601 text; one without an offset is local time. NaN when unreadable. */
export function readTime(text: string): number {
  const common = readCommonForm(text);
  if (common !== undefined) return common;
  if (MILLISECONDS.test(text)) return Number(text);
  return Date.parse(text.length === 10 && DATE_ONLY.test(text) ? `${text}T00:00` : text);
}
