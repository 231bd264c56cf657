import { Constants } from '#/theme/Constants';
import { localizeNumbers } from '#/utils/text/digits';

/** Width of a letter of the app's font, in parts of the font size. */
function widthOf(letter: string): number {
  if (letter === Constants.LTR_CHAR) return 0;
  if (/[,.:\s]/.test(letter)) return 0.27;
  if (/\p{L}/u.test(letter)) return 0.52;
  return /[۰-۹]/.test(letter) ? 0.53 : 0.59;
}

/** How wide a text stands in the customer's digits, in parts of the font size. */
export const lengthOf = (text: string): number =>
  [...localizeNumbers(text)].reduce((sum, letter) => sum + widthOf(letter), 0);

/** The font size, at most `largest`, at which a number stands on one line: numbers are never cut. */
export function fittingSize(number: string, width: number, largest: number): number {
  const parts = lengthOf(number);
  return parts * largest <= width ? largest : Math.floor((width / parts) * 2) / 2;
}
