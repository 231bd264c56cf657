import { j2d, jalaaliMonthLength, toJalaali } from 'jalaali-js';

export const DAY = 86_400_000;
/** Tehran's offset from UTC, which is the same all year. */
const TEHRAN = 3.5 * 3_600_000;

/** The midnight in Tehran with which the day of this time began. */
export const startOfDay = (time: number): number => Math.floor((time + TEHRAN) / DAY) * DAY - TEHRAN;

function persianDate(time: number) {
  const day = new Date(time + TEHRAN);
  return toJalaali(day.getUTCFullYear(), day.getUTCMonth() + 1, day.getUTCDate());
}

/** Day of the Persian month, on which salaries, rents and instalments fall due. */
export const dayOfMonth = (time: number): number => persianDate(time).jd;

/** The same time so many Persian months later. In a month that is too short, it is the last day. */
export function addMonths(time: number, count: number): number {
  const { jy, jm, jd } = persianDate(time);
  const months = 12 * jy + jm - 1 + count;
  const [year, month] = [Math.floor(months / 12), (months % 12) + 1];
  const day = Math.min(jd, jalaaliMonthLength(year, month));
  return time + (j2d(year, month, day) - j2d(jy, jm, jd)) * DAY;
}

/** The month of this time in either calendar. */
export function monthOf(time: number, isJalali: boolean): { month: number; year: number } {
  const { jy, jm } = persianDate(time);
  const day = new Date(time + TEHRAN);
  return isJalali ? { month: jm, year: jy } : { month: day.getUTCMonth() + 1, year: day.getUTCFullYear() };
}

/** Year and month as they are printed on a card, such as "0708". */
export function printedMonth(time: number): string {
  const { jy, jm } = persianDate(time);
  return [jy, jm].map((part) => String(part % 100).padStart(2, '0')).join('');
}

/** The day and the time in Tehran, such as "1404/07/28 11:30". */
export function printedTime(time: number, isJalali: boolean): string {
  const day = new Date(time + TEHRAN);
  const { jy, jm, jd } = persianDate(time);
  const date = isJalali ? [jy, jm, jd] : [day.getUTCFullYear(), day.getUTCMonth() + 1, day.getUTCDate()];
  const clock = [day.getUTCHours(), day.getUTCMinutes()];
  const write = (parts: readonly number[]) => parts.map((part) => String(part).padStart(2, '0'));
  return `${write(date).join('/')} ${write(clock).join(':')}`;
}
