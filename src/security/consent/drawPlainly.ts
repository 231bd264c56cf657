import { COVERING_MARKS, DIRECTION_MARKS, GAPS } from '#/utils/text/cleanup';

const LINE_END = /\r\n|[\n-\r\u0085\u2028\u2029]/;
const INK = /[^\s\p{Cc}\p{Cf}\p{M}\u115f\u1160\u2800\u3164\uffa0]/u;
/** Superscript and subscript letters, which are too small to read. */
const TINY = /[\p{Lm}\u2080-\u209c]+/gu;
/** Characters that phones draw not at all, above other letters, or each phone in its own way. */
const HIDDEN = /[\u0363-\u036f\u1dd3-\u1df4\u2de0-\u2dff\u{e0000}-\u{e007f}\p{Co}\p{Cs}]+/gu;

/** Replaces characters that nobody can read. */
export const UNKNOWN = '\ufffd';

/**
 * Makes a text look exactly as it will be signed. Removes characters that reverse the order of letters or draw marks
 * over them, and closes gaps that could push text out of view. Only for display: the original is what gets signed.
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
