import { Constants } from '#/theme/Constants';
import type { Showable } from './digits';

/** Replaces "{0}" by the first value, "{1}" by the second and so on, each only once. Values are inserted literally. */
export const replacePlaceholders = (text: string, ...values: Showable[]): string =>
  values.reduce<string>(
    (filled, value, index) => filled.replace(`{${index}}`, () => String(value ?? '')),
    text,
  );

/** Puts the characters of a value in the places of the "#" in a mask. */
export function format(value: Showable, mask: string, withoutMark = false): string {
  const text = String(value ?? '');
  if (text === '') return '';
  let result = '';
  let next = 0;
  for (const character of mask) {
    if (character === '#' && next >= text.length) break;
    result += character === '#' ? text[next++] : character;
  }
  return withoutMark ? result : result + Constants.LTR_CHAR;
}

export const replaceFromTo = (from: number, to: number, text: string, insert: string): string =>
  text.slice(0, from) + insert + text.slice(to);

export const padWithZero = (value: number): string => (value < 10 ? `0${value}` : String(value));

export const getZeroLeadingValue = (value: string | number): string =>
  Number.parseInt(String(value), 10) < 10 ? `0${value}` : String(value);

export function formatSecondsAsTimer(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  return `${padWithZero(minutes)}:${padWithZero(Math.floor(seconds - 60 * minutes))}`;
}
