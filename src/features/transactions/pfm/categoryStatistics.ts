import { Currencies, DateUtils } from '#/kit/utils';
import type { Month } from '#/network/apis/PfmApi';
import type { CategoryStatistic } from '#/network/services/reportServices';
import { Colors } from '#/theme/Colors';
import { isDark } from '#/theme/displaySetting';

/** As the bank names the ways of money: out of the deposit, and into it. */
export type Direction = 'DEBIT' | 'CREDIT';

/** More would be too thin to be told apart. */
const MOST_SLICES = 5;
const GAP = 1;

/** The month's first and last day, each by its first moment. */
export function daysOf({ year, month }: Month): { readonly fromDate: number; readonly toDate: number } {
  const startOf = (day: number) => DateUtils.convertToMillisecond(`${year}/${month}/${day}`);
  return { fromDate: startOf(1), toDate: startOf(DateUtils.getLastDayOfMonth(year, month)) };
}

/** The month so many months later, or earlier. */
export function addMonths({ year, month }: Month, count: number): Month {
  const months = year * 12 + month - 1 + count;
  return { year: Math.floor(months / 12), month: (months % 12) + 1 };
}

const sizeOf = ({ categoryAmount }: CategoryStatistic): number => Math.abs(Number(categoryAmount));

/** Largest first, by the amounts: shares are rounded. */
export const sortBySize = (statistics: readonly CategoryStatistic[]): CategoryStatistic[] =>
  [...statistics].reverse().sort((one, other) => sizeOf(other) - sizeOf(one));

/** Sums of cents are no whole numbers. */
export function sumOf(statistics: readonly CategoryStatistic[], currency = ''): number {
  const sum = statistics.reduce((total, { categoryAmount }) => total + Number(categoryAmount), 0);
  return Number(sum.toFixed(Currencies[currency] ?? 2));
}

/** Of the slices, in the order of their shares. The last one is for all that are left. */
export function coloursOf(direction: Direction): string[] {
  const palette = direction === 'CREDIT' ? Colors.pfmDoughnutIncomeColors : Colors.pfmDoughnutExpenseColors;
  return palette.map((colour, index) => {
    // There the last one is that of the ground.
    if (isDark() && index === MOST_SLICES - 1) return Colors.darkGray;
    // Some stand there twice, side by side.
    return palette.indexOf(colour) < index ? `${colour}80` : colour;
  });
}

export interface Slice {
  readonly value: number;
  /** None: a gap. */
  readonly colour?: string;
}

/** The ring's slices for shares that are sorted, with gaps between them. */
export function toSlices(shares: readonly number[], colours: readonly string[]): Slice[] {
  const others = shares.slice(MOST_SLICES - 1).reduce((sum, share) => sum + share, 0);
  const slices = [...shares.slice(0, MOST_SLICES - 1), others]
    .filter((value) => value !== 0)
    .map((value, index) => ({ value, colour: colours[index] }));
  return slices.length > 1 ? slices.flatMap((slice) => [slice, { value: GAP }]) : slices;
}

/** In whole degrees, as the ring is drawn: no slice vanishes, and the largest takes what rounding leaves. */
export function toDegrees(slices: readonly Slice[]): number[] {
  const whole = slices.reduce((sum, { value }) => sum + value, 0);
  const [, ...others] = slices.map(({ value }) => Math.max(1, Math.round((360 * value) / whole)));
  return [360 - others.reduce((sum, degrees) => sum + degrees, 0), ...others];
}
