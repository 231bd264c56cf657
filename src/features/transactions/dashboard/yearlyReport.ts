import { DateUtils } from '#/kit/utils';
import type { Month, MonthlyStatement } from '#/network/apis/PfmApi';

const MONTHS = 12;

export function currentMonth(): Month {
  const { MONTH, FULL_YEAR } = DateUtils.Formats;
  const part = (format: string) => Number(DateUtils.toLocaleDate(DateUtils.now(), format));
  return { month: part(MONTH), year: part(FULL_YEAR) };
}

/** The first and last day of the year that ends with this month, as the bank's request needs them. */
export function yearUntil({ month, year }: Month): { fromDate: number; toDate: number } {
  const lastDay = DateUtils.getLastDayOfMonth(year, month);
  const toDate = DateUtils.convertToMillisecond(`${year}/${month}/${lastDay}`);
  const from = new Date(toDate);
  from.setFullYear(from.getFullYear() - 1);
  // From 29 February, `setFullYear` lands on 1 March of the year before. Go back to the last day of February.
  if (from.getDate() !== new Date(toDate).getDate()) from.setDate(0);
  return { fromDate: from.getTime(), toDate };
}

/** The bank may send numbers as texts, which the chart and the next pages can't calculate with. */
const readMonth = ({ issueDate: { month, year }, ...sums }: MonthlyStatement): MonthlyStatement => ({
  // The bank may leave out a sum. `NaN` would then spoil the height of all bars.
  totalCreditAmount: Number(sums.totalCreditAmount ?? 0),
  totalDebitAmount: Number(sums.totalDebitAmount ?? 0),
  issueDate: { month: Number(month), year: Number(year) },
});

/** Twelve months, the latest first. Months that the bank leaves out had no transactions and get zeros. */
export function fillMonths(answer: readonly MonthlyStatement[], latest: Month): MonthlyStatement[] {
  const statements = answer.map(readMonth);
  const places = statements.map(({ issueDate: { year, month } }) => year * MONTHS + month);
  const isWhole = places.length === MONTHS && Math.max(...places) - Math.min(...places) < MONTHS;
  if (isWhole) return statements.reverse();
  return Array.from({ length: MONTHS }, (_, back) => {
    const isThisYear = latest.month > back;
    const month = latest.month - back + (isThisYear ? 0 : MONTHS);
    const year = latest.year - (isThisYear ? 0 : 1);
    const found = statements.find(({ issueDate }) => issueDate.month === month && issueDate.year === year);
    return found ?? { totalCreditAmount: 0, totalDebitAmount: 0, issueDate: { month, year } };
  });
}
