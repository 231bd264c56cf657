import { DAY } from './calendar';
import type { Text } from './texts';

/** Request fields that choose a page of a report. */
export const PAGE = { length: 'number?', offset: 'number?', orderDirection: 'text?' } as const;

interface Page {
  readonly length?: number;
  readonly offset?: number;
}

/** One page of the rows, and the number of all rows. */
export const pageOf = <Row, Shown>(
  rows: readonly Row[],
  { length = 30, offset = 0 }: Page,
  show: (row: Row) => Shown,
) => ({ listDetails: rows.slice(offset, offset + length).map(show), totalRecordCount: rows.length });

type Bound = string | number | undefined;
const DAY_ONLY = /^\d{4}-\d\d-\d\d$/;

/** Reads a limit of a period: a day in Tehran, or a time as milliseconds or text. */
function readBound(value: string | number, isEnd: boolean): number {
  if (typeof value === 'number') return value;
  if (!DAY_ONLY.test(value)) return Date.parse(value);
  return Date.parse(`${value}T00:00:00+03:30`) + (isEnd ? DAY - 1 : 0);
}

export const isBetween = (time: number, from: Bound, to: Bound): boolean =>
  (from === undefined || time >= readBound(from, false)) && (to === undefined || time <= readBound(to, true));

/** Whether an amount lies between two bounds, which the app may send as texts. */
export const isWithin = (amount: number, least: Bound, most: Bound): boolean =>
  (least === undefined || amount >= Number(least)) && (most === undefined || amount <= Number(most));

export const hasWords = (words: Text | string | undefined, typed: string | undefined): boolean =>
  typed === undefined ||
  (typeof words === 'string' ? [words] : Object.values(words ?? {})).some((one: string) =>
    one.includes(typed),
  );

export const isSame = (value: string | undefined, wanted: string | undefined): boolean =>
  wanted === undefined || value === wanted;

export const iso = (time: number): string => new Date(time).toISOString();
