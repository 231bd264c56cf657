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
