import { DateUtils } from '#/kit/utils';
import { DateFlag } from './StatementFilter';

export interface Period {
  readonly fromDate: number;
  readonly toDate: number;
}

const DAY_MS = 86_400_000;

const daysAway = (time: number, days: number): Date => {
  const date = new Date(time);
  date.setDate(date.getDate() + days);
  return date;
};

export const startOfDay = (date: Date | number): number => new Date(date).setHours(0, 0, 0, 0);
const endOfDay = (date: Date): number => new Date(date).setHours(23, 59, 59, 999);

/**
 * How many days before today a quick choice begins. MONTH covers 30 days with today, since some banks allow no longer
 * period.
 */
const DAYS_BACK = { [DateFlag.TODAY]: 0, [DateFlag.WEEK]: 7, [DateFlag.MONTH]: 29 } as const;

/**
 * The period ends with today's last moment: if the phone's clock is slow, the newest transactions lie in its future.
 */
export const quickPeriod = (flag: keyof typeof DAYS_BACK, now = DateUtils.now().getTime()): Period => ({
  fromDate: startOfDay(daysAway(now, -DAYS_BACK[flag])),
  toDate: endOfDay(new Date(now)),
});

/** Reads "YYYY-MM-DD" as a day in the phone's time zone. */
function readDay(text: string): Date | undefined {
  if (!text) return undefined;
  const [year = 0, month = 1, day = 1] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

type PeriodError = 'dateValidation' | 'dateRangeValidation';

/**
 * The period between two chosen days, both included. With only one day it is as long as the bank allows; without any
 * there is no period.
 */
export function customPeriod(
  fromDay: string,
  toDay: string,
  { longest, usual = 30 }: { readonly longest?: number | null; readonly usual?: number },
): Period | PeriodError | undefined {
  const [from, to] = [readDay(fromDay), readDay(toDay)];
  const reach = (longest || usual) - 1;
  const first = from ?? (to && daysAway(to.getTime(), -reach));
  const last = to ?? (from && daysAway(from.getTime(), reach));
  if (!first || !last) return undefined;
  if (last < first) return 'dateValidation';
  const period = { fromDate: startOfDay(first), toDate: endOfDay(last) };
  // Rounded, since the day on which summer time ends has 25 hours.
  const days = Math.round((period.toDate - period.fromDate) / DAY_MS);
  if (longest && days > longest) return 'dateRangeValidation';
  return period;
}
