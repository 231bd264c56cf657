import { Constants } from '#/theme/Constants';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { COVERING_MARKS, DIRECTION_MARKS, GAPS } from '#/utils/text/cleanup';

const LINE_END = /\r\n|[\n-\r\u0085\u2028\u2029]/;
const INK = /[^\s\p{Cc}\p{Cf}\p{M}\u115f\u1160\u2800\u3164\uffa0]/u;
/** Letters as small as in a footnote. */
const TINY = /[\p{Lm}\u2080-\u209c]+/gu;
/** Letters that phones don't draw, draw above others, or each in its own way. */
const HIDDEN = /[\u0363-\u036f\u1dd3-\u1df4\u2de0-\u2dff\u{e0000}-\u{e007f}\p{Co}\p{Cs}]+/gu;

/** Stands where there is something that nobody can read. */
export const UNKNOWN = '\ufffd';

/**
 * A text that somebody wants signed, so that it is read as it is signed: in the order of its letters, whatever turns
 * them round, without gaps behind which something could hide, and without marks over it. Only for drawing.
 */
export const drawPlainly = (text: string): string =>
  text
    .normalize('NFC')
    .replace(HIDDEN, UNKNOWN)
    .replace(DIRECTION_MARKS, '')
    .replace(COVERING_MARKS, '')
    .split(LINE_END)
    .map((line) => (INK.test(line) ? line.replace(GAPS, ' ').trim() : ''))
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .replace(TINY, (letters) => letters.normalize('NFKC'))
    .trim();

const RIGHT_TO_LEFT = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/;
const LEFT_TO_RIGHT = /(?![\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc])\p{L}/u;
/** Deposits, cards and days. Behind a Persian word their groups would stand in reverse, and name others. */
const GROUPED_NUMBER = /\p{Nd}+(?:-\p{Nd}+){2,}|(?:\p{Nd}{4} ){3}\p{Nd}{4}/gu;
const FROM_THE_LEFT = '\u2066$&\u2069';

/**
 * Lines are drawn from the side of their first letter. Of one in both scripts that would say the opposite to whoever
 * reads from the other side: he who pays is paid.
 */
export function alignLines(text: string): string {
  const mark = GeneralUtils.isRtl() ? Constants.RTL_CHAR : Constants.LTR_CHAR;
  const align = (line: string) => (RIGHT_TO_LEFT.test(line) && LEFT_TO_RIGHT.test(line) ? mark + line : line);
  return text.split('\n').map(align).join('\n').replace(GROUPED_NUMBER, FROM_THE_LEFT);
}
