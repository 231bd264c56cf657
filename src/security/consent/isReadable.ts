import { drawPlainly, UNKNOWN } from './drawPlainly';

/** A piece of text without spaces that is longer than any word, number or IBAN. */
const CODE = /[^\s\u200c]{30}/;
const WORD = /(?<![^\s([{"'«])\p{L}[\p{L}\u200c]+(?![^\s)\]}"'».,:;!?،؛؟])/u;

/** Whether people can understand a text that they are asked to sign. */
export function isReadable(text: string): boolean {
  const shown = drawPlainly(text);
  return WORD.test(shown) && !CODE.test(shown) && !shown.includes(UNKNOWN);
}

/** Whether the text is a single code, such as a hash. */
export const isCode = (text: string): boolean => !isReadable(text) && !/\s/.test(drawPlainly(text));
