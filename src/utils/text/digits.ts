import { System } from '#/app/System';

export type Showable = string | number | bigint | boolean | null | undefined;

const PERSIAN_ZERO = 0x06f0;
const FOREIGN_DIGIT = /[\u0660-\u0669\u06f0-\u06f9]/g;
const ASCII_OR_ARABIC_DIGIT = /[0-9\u0660-\u0669]/g;

/** The last four bits of a digit's code are its value in all three sets. */
const valueOf = (digit: string): number => digit.charCodeAt(0) & 0xf;
const PERSIAN_DIGITS = Array.from({ length: 10 }, (_, value) => String.fromCharCode(PERSIAN_ZERO + value));

export const convertNumbersToPersian = (value: Showable): string =>
  String(value).replace(ASCII_OR_ARABIC_DIGIT, (digit) => PERSIAN_DIGITS[valueOf(digit)] ?? digit);

export const convertNumbersToEnglish = (value: Showable): string =>
  String(value).replace(FOREIGN_DIGIT, (digit) => String(valueOf(digit)));

export function localizeNumbers(value: Showable): string {
  if (value === undefined || value === null) return '';
  // The first screen is drawn before the stored language is known.
  const { currentLocale, defaultLocale } = System.getInstance().themeConfig.localeSetting;
  return (currentLocale ?? defaultLocale) === 'fa_ir' ? convertNumbersToPersian(value) : String(value);
}

const DECIMAL = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i;

/** A text that as a whole reads as a decimal number; scripts also take "0x10" and "Infinity" for one. */
export const isNumeric = (text: string): boolean => DECIMAL.test(text);
