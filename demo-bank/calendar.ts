import { toJalaali } from 'jalaali-js';

export const DAY = 86_400_000;
/** Tehran keeps one offset all year. */
const TEHRAN = 3.5 * 3_600_000;

/** The midnight in Tehran with which the day of this time began. */
export const startOfDay = (time: number): number => Math.floor((time + TEHRAN) / DAY) * DAY - TEHRAN;

/** Day of the Persian month, on which salaries, rents and instalments fall due. */
export function dayOfMonth(time: number): number {
  const day = new Date(time + TEHRAN);
  return toJalaali(day.getUTCFullYear(), day.getUTCMonth() + 1, day.getUTCDate()).jd;
}
