import type { ImageSourcePropType } from 'react-native';
import { type DateValue, DateUtils } from '#/utils/dates/DateUtils';
import { StringUtils } from '#/utils/text/StringUtils';
import { Constants } from '#/theme/Constants';
import type { CopiedKind } from '../sharing/copyValue';

type Value = string | number | null | undefined;

/** One thing that a record tells, the same on the screen, in a picture and in a text that is handed on. */
export interface Fact {
  readonly label: string;
  readonly value: string;
  /** Behind the date; texts that are handed on name the day alone. */
  readonly time?: string;
  /** The logo of the bank that a number belongs to. */
  readonly image?: ImageSourcePropType;
  readonly mark?: { readonly icon?: string; readonly color?: string };
  /** Before the label. */
  readonly icon?: string;
  /** Under the value, such as whose account it is. */
  readonly note?: string;
  /** A button copies the value as this. */
  readonly copied?: CopiedKind;
  /** Explains the value. */
  readonly onHelp?: () => void;
}

export type Facts = readonly (Fact | false | undefined)[];

/** Stays in its order beside Persian words; others do so without an invisible mark, which would be copied. */
const HYPHENED_NUMBER = /^\d+(-\d+)+$/;

export function fact(label: string, value: Value, image?: ImageSourcePropType): Fact {
  const text = String(value ?? '');
  return { label, value: HYPHENED_NUMBER.test(text) ? `${Constants.LTR_CHAR}${text}` : text, image };
}

/** Left out when the bank has sent nothing. */
export const factIfAny = (label: string, value: Value): Fact | undefined =>
  value === undefined || value === null || value === '' ? undefined : fact(label, value);

export const amountFact = (label: string, amount: Value, currency?: string): Fact => ({
  label,
  value:
    amount === undefined || amount === null ? '' : StringUtils.formatAmountWithCurrency(amount, currency),
});

const { Formats, toLocaleDate, toLocaleDay } = DateUtils;

/** A moment that the bank left open stays open. */
export const timeFact = (label: string, time: DateValue | null | undefined): Fact => ({
  label,
  value: toLocaleDate(time, Formats.simpleDate),
  time: toLocaleDate(time, Formats.simpleTime),
});

export const dayFactIfAny = (
  label: string,
  time: DateValue | null | undefined,
  pattern: string = Formats.simpleDate8,
): Fact | undefined => factIfAny(label, toLocaleDay(time, pattern));

/** When something was carried out: scheduled payments have a day and no time, the same on every phone. */
export const executionFact = (label: string, time: DateValue | null | undefined): Fact =>
  time && DateUtils.isMereDay(time)
    ? fact(label, toLocaleDay(time, Formats.simpleDate))
    : timeFact(label, time);

type ByCode = Readonly<Record<string, string | undefined>>;

/** A state of the bank's, with its tick or cross; one that the app doesn't know shows nothing. */
export const statusFact = (
  label: string,
  status: string | undefined,
  { texts, icons, colors }: { readonly texts: ByCode; readonly icons: ByCode; readonly colors: ByCode },
): Fact => ({
  label,
  value: texts[status ?? ''] ?? '',
  mark: { icon: icons[status ?? ''], color: colors[status ?? ''] },
});

/** What customers hand on as a text: a title, and a line for each fact. */
export const writeShareText = (title: string, facts: readonly Fact[]): string =>
  StringUtils.localizeNumbers(
    [title, ...facts.map(({ label, value }) => `${label}: ${value}`)].map((line) => `${line}\n`).join(''),
  );
