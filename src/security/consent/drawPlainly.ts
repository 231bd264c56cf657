import { DIRECTION_MARKS } from '#/utils/text/cleanup';

const LINE_END = /\r\n|[\n-\r\u0085\u2028\u2029]/;
/** Some letters draw nothing and are as wide as others. */
const GAPS = /[\s\u115f\u1160\u2800\u3164\uffa0]+/g;
const INK = /[^\s\p{Cc}\p{Cf}\p{M}\u115f\u1160\u2800\u3164\uffa0]/u;
/** Letters as small as in a footnote. */
const TINY = /\p{Lm}+/gu;

/**
 * A text that somebody wants signed, so that it is read as it is signed: in the order of its letters, whatever turns
 * them round, and without gaps behind which something could hide. Only for drawing.
 */
export const drawPlainly = (text: string): string =>
  text
    .replace(DIRECTION_MARKS, '')
    .split(LINE_END)
    .map((line) => (INK.test(line) ? line.replace(GAPS, ' ').trim() : ''))
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .replace(TINY, (letters) => letters.normalize('NFKC'))
    .trim();
