import type { TextStyle } from 'react-native';
import { Constants } from '#/theme/Constants';
import { roomFor, TIGHT_TEXT } from './grown';
import { localizeNumbers } from '#/utils/text/digits';

/** Width of a letter of the app's font, in parts of the font size. */
function estimate(letter: string): number {
  if (letter === Constants.LTR_CHAR) return 0;
  if (/[,.:\s]/.test(letter)) return 0.27;
  if (/[fijlrtIآأارزژ\u200c]/.test(letter)) return 0.33;
  if (/[mwMWچسشصض]/.test(letter)) return 0.87;
  if (/[A-Zجحخط]/.test(letter)) return 0.67;
  if (/\p{L}/u.test(letter)) return 0.54;
  return /[۰-۹]/.test(letter) ? 0.53 : 0.59;
}

/** Lists ask for each letter of each row. */
const widths = new Map<string, number>();

function widthOf(letter: string): number {
  const width = widths.get(letter) ?? estimate(letter);
  widths.set(letter, width);
  return width;
}

/** How wide a text stands in the customer's digits, in parts of the font size. */
export const lengthOf = (text: string): number =>
  [...localizeNumbers(text)].reduce((sum, letter) => sum + widthOf(letter), 0);

/** The font size, at most `largest`, at which a number stands on one line: numbers are never cut. */
export function fittingSize(number: string, width: number, largest: number): number {
  const parts = lengthOf(number);
  return parts * largest <= width ? largest : Math.floor((width / parts) * 2) / 2;
}

/** What the edges of the screen and of a panel leave. */
const PANEL_LINE = Constants.screenWidth - 4 * Constants.viewPadding;

/**
 * The font size of a number that may take a line of its panel for itself, beside what is as wide as `rest`. It grows
 * up to `growth` times with the phone's letters.
 */
export const lineSize = (number: string, largest: number, rest = 0, growth = Infinity): number =>
  fittingSize(number, roomFor(PANEL_LINE - rest, growth), largest);

/** Of an account, a card or an order, also in groups. */
const LONG_NUMBER = /^[\u200e\d۰-۹IR\s.*x-]{12,}$/;

/** Keeps a text whole on its line if it is such a number. */
export const wholeNumber = (text: string, largest: number, rest?: number): TextStyle | undefined =>
  LONG_NUMBER.test(text) ? { fontSize: lineSize(text, largest, rest) } : undefined;

/** Whether a text stands on one line in a part of a panel's line. */
export const fitsLine = (text: string, size: number, part: number): boolean =>
  lengthOf(text) * size <= part * roomFor(PANEL_LINE, Infinity);

/** How wide the longest word of a text stands, in parts of the font size. */
export const longestWord = (text: string): number => Math.max(...text.split(/[^\S\u00a0]/).map(lengthOf));

/** Whether the words of a text stand whole in a part of a panel's line. */
export const fitsWords = (text: string, size: number, part: number): boolean =>
  longestWord(text) * size <= part * roomFor(PANEL_LINE, Infinity);

/** How much of two lines whole words fill. */
const FILLED = 1.7;
/** How much of a line is sure to hold what its letters were guessed to need. */
const WELL_FILLED = 0.95;

/** Whether a text needs at most two lines in a part of a panel's line. */
export const fitsTwoLines = (text: string, size: number, part: number): boolean =>
  fitsLine(text, size, FILLED * part);

export interface NameFit {
  readonly fontSize: number;
  /** How much it may grow with the phone's letters. */
  readonly most: number;
}

/** @param letters the size at which the name fits. */
function fitLetters(letters: number, largest: number, smallest: number): NameFit {
  const fontSize = Math.max(smallest, Math.min(largest, letters));
  return { fontSize, most: Math.max(1, Math.min(TIGHT_TEXT, letters / fontSize)) };
}

/** One size for names that stand side by side, as large as the longest of them can be. */
export const fitTogether = (fits: readonly NameFit[]): NameFit => ({
  fontSize: Math.min(...fits.map(({ fontSize }) => fontSize)),
  most: Math.min(...fits.map(({ most }) => most)),
});

/** Lets a text take as many lines as it wants, each with whole words. */
export const fitWords = (text: string, width: number, largest: number, smallest: number): NameFit =>
  fitLetters(width / longestWord(text), largest, smallest);

/** The longer one of two lines of whole words, where they are most alike; in parts of the font size. */
function longerLine(text: string): number {
  const words = text.split(' ');
  const lines = words.map((_, place) => [words.slice(0, place), words.slice(place)] as const);
  return Math.min(...lines.map((pair) => Math.max(...pair.map((line) => lengthOf(line.join(' '))))));
}

/** Lets a name take two lines. */
export const fitTwoLines = (name: string, width: number, largest: number, smallest: number): NameFit =>
  fitLetters((WELL_FILLED * width) / longerLine(name), largest, smallest);

/** Makes a name smaller until it stands on one line; what is still too long takes two. */
export function fitName(
  name: string,
  width: number,
  largest: number,
  smallest: number,
): NameFit & { readonly isBroken: boolean } {
  const letters = width / lengthOf(name);
  const isBroken = letters < smallest;
  const fit = isBroken
    ? fitTwoLines(name, width, smallest, smallest)
    : fitLetters(letters, largest, smallest);
  return { ...fit, isBroken };
}
