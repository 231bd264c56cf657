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

/** How many days before today a quick choice begins. Some banks let no period be longer than its thirty days. */
const DAYS_BACK = { [DateFlag.TODAY]: 0, [DateFlag.WEEK]: 7, [DateFlag.MONTH]: 29 } as const;

/** Until the end of today: to a phone with a slow clock the newest bookings are of the future. */
export const quickPeriod = (flag: keyof typeof DAYS_BACK, now = DateUtils.now().getTime()): Period => ({
  fromDate: startOfDay(daysAway(now, -DAYS_BACK[flag])),
  toDate: endOfDay(new Date(now)),
});

/** "YYYY-MM-DD" as the customer's own day. */
function readDay(text: string): Date | undefined {
  if (!text) return undefined;
  const [year = 0, month = 1, day = 1] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

type PeriodError = 'dateValidation' | 'dateRangeValidation';

/**
 * The chosen days, both whole. One day alone opens the longest period the bank allows; nothing at all means
 * no period.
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
  // Rounded: where summer time ends, one of the days has an hour more.
  const days = Math.round((period.toDate - period.fromDate) / DAY_MS);
  if (longest && days > longest) return 'dateRangeValidation';
  return period;
}
