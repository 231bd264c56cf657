import { i18n } from '#/i18n';
import { checkAmounts, checkDays, firstOf } from '#/ui/filters/checks';

type Range = readonly [from: string | undefined, to: string | undefined];

interface Ranges {
  /** Days such as "2026-03-21". */
  readonly days: readonly Range[];
  readonly amounts: Range;
}

/** The error message if a range of days or amounts ends before it begins. */
export function findMistake({ days, amounts }: Ranges): string | undefined {
  const { dateRangeError, amountRangeError } = i18n.cheque;
  return firstOf(
    ...days.map(([from, to]) => checkDays(from, to, dateRangeError)),
    checkAmounts(...amounts, amountRangeError),
  );
}
