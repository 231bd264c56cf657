/** Longer than any word, number or IBAN. */
const CODE = /[^\s\u200c]{30}/;
const WORD = /(?<![^\s([{"'«])\p{L}[\p{L}\u200c]+(?![^\s)\]}"'».,:;!?،؛؟])/u;
/** Turns the order of what follows round, so that another text is seen than is signed. */
const REVERSAL = /[\u202d\u202e]/;

/** Whether people understand a text that they are to sign. */
export const isReadable = (text: string): boolean =>
  WORD.test(text) && !CODE.test(text) && !REVERSAL.test(text);
