import { drawPlainly, UNKNOWN } from './drawPlainly';

/** Longer than any word, number or IBAN. */
const CODE = /[^\s\u200c]{30}/;
const WORD = /(?<![^\s([{"'«])\p{L}[\p{L}\u200c]+(?![^\s)\]}"'».,:;!?،؛؟])/u;

/** Whether people understand a text that they are to sign. */
export function isReadable(text: string): boolean {
  const shown = drawPlainly(text);
  return WORD.test(shown) && !CODE.test(shown) && !shown.includes(UNKNOWN);
}

/** Whether it is one code and nothing else. */
export const isCode = (text: string): boolean => !isReadable(text) && !/\s/.test(drawPlainly(text));
