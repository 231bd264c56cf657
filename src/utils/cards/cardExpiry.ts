import { type DateValue, DateUtils } from '../dates/DateUtils';

/** What is printed on a card: Jalali year and month, two digits each, whatever calendar and language the app shows. */
export interface PrintedExpiry {
  readonly expireYear?: string;
  readonly expireMonth?: string;
}

/** The day on which a card ends, in the calendar that is printed on it. */
export const writeExpiry = (time: DateValue | null | undefined, pattern: string): string =>
  time ? DateUtils.toJalaliDate(DateUtils.toBankDay(time), pattern) : '';

export const printedExpiry = (time?: number): PrintedExpiry =>
  time ? { expireYear: writeExpiry(time, 'YY'), expireMonth: writeExpiry(time, 'MM') } : {};

/** Whether it can stand on a card: two digits each, and a month of the year. */
export const isPrintedExpiry = ({ expireYear = '', expireMonth = '' }: PrintedExpiry): boolean =>
  /^\d\d$/.test(expireYear) && /^(0[1-9]|1[0-2])$/.test(expireMonth);

const twoDigits = (part: string | number): string => String(part).padStart(2, '0');

/** YYMM, as the bank wants it in every request; nothing while a part is missing. */
export const expiryCode = ({ expireYear, expireMonth }: PrintedExpiry): string | undefined =>
  expireYear && expireMonth ? twoDigits(expireYear) + twoDigits(expireMonth) : undefined;
