import { convertNumbersToEnglish } from './digits';

const ARABIC_YEH = /\u064a/g;
const ARABIC_KAF = /\u0643/g;

export const isEmpty = (value: unknown): value is '' | null | undefined =>
  value === '' || value === null || value === undefined;

export const isString = (value: unknown): value is string => typeof value === 'string';

/** Keyboards and old data mix Arabic letters into Persian words; they look alike and compare apart. */
export const fixPersianString = <T extends string | null | undefined>(text: T): T | string =>
  text ? text.replace(ARABIC_YEH, 'ی').replace(ARABIC_KAF, 'ک') : text;

export const cleanupText = <T extends string | null | undefined>(text: T): T | string =>
  isEmpty(text) ? text : String(fixPersianString(text.trim())).replaceAll(',', '');

/** They come along with what is copied, and turn the text round that they stand in. */
export const DIRECTION_MARKS = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Some letters draw nothing and are as wide as others. */
export const GAPS = /[\s\u115f\u1160\u2800\u3164\uffa0]+/g;

/** They strike out or surround a letter, or pile up over the lines beside it; no language needs them. */
export const COVERING_MARKS = /[\u0334-\u0338\u20d0-\u20f0\p{Me}]|\p{Mn}(?<=\p{Mn}{3})/gu;

const TURNS = /[\u202a-\u202e\u2066-\u2069]/g;

/** A text of the bank's in which others' words stand: its lines stay, and its own marks beside numbers. */
export const keepOrder = <T extends string | null | undefined>(text: T): T | string =>
  isEmpty(text) ? text : text.replace(TURNS, '').replace(COVERING_MARKS, '');

/**
 * A name or a purpose that others have chosen, as one line that leaves the page around it as it is. Only for drawing:
 * the bank gets it back as it came.
 */
export const cleanName = <T extends string | null | undefined>(text: T): T | string =>
  isEmpty(text)
    ? text
    : text.replace(DIRECTION_MARKS, '').replace(COVERING_MARKS, '').replace(GAPS, ' ').trim();

export const cleanupSearchText = <T extends string | null | undefined>(text: T): T | string =>
  isEmpty(text) ? text : convertNumbersToEnglish(fixPersianString(text)).toLowerCase();

export const summarizeText = (text: string, length?: number): string =>
  length !== undefined && text.length > length ? `${text.slice(0, length)}...` : text;

export const capitalizeFirstLetter = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

export const contains = (text: string | null | undefined, part: string | null | undefined): boolean =>
  Boolean(text && part && text.includes(part));

export function decodeJsonString<T = unknown>(text: string): T | undefined {
  try {
    return JSON.parse(text) as T;
  } catch {
    return undefined;
  }
}

export function isValidJsonString(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}
