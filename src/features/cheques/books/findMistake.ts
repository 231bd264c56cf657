import { i18n } from '#/i18n';

type Range = readonly [from: string | undefined, to: string | undefined];

interface Ranges {
  /** Days such as "2026-03-21". */
  readonly days: readonly Range[];
  readonly amounts: Range;
}

/** Which range of a search is the wrong way round, if any. One end alone is always right. */
export function findMistake({ days, amounts }: Ranges): string | undefined {
  if (days.some(([from, to]) => from && to && from > to)) return i18n.cheque.dateRangeError;
  const [least, most] = amounts.map((amount) => Number.parseInt(amount ?? '', 10));
  return Number(least) > Number(most) ? i18n.cheque.amountRangeError : undefined;
}
