import { convertNumbersToEnglish } from '#/utils/text/digits';
import { LumoraBridge } from './LumoraBridge';
import { SigningError } from './SigningError';

/**
 * Who wrote a text that is to be signed. The bank writes those for orders and logins. Those from web pages, documents
 * and messages may be written by anybody.
 */
export type Writer = 'bank' | 'anybody';

const PDF_START = 'JVBERi';
const MOBILE_NUMBER = /^(?:\+98|0098|98|0)?9\d{9}$/;
/** A mobile number followed by a national code, of any person. */
const PROOF_OF_SOMEBODY = /^(?:\+98|0098|98|0)?9\d{9}\d{10}$/;
/** Spaces and control characters: whoever checks the text may ignore them. */
const INVISIBLE = /[\s\p{C}]/gu;

/**
 * Whether the text could prove who the holder is. To set a new password, the bank asks only for a signature on his
 * mobile number and national code.
 */
async function provesIdentity(text: string, writer: Writer): Promise<boolean> {
  const bare = convertNumbersToEnglish(text).replace(INVISIBLE, '');
  // The certificate's holder, since the logged-in customer may be somebody else.
  const nationalCode = (await LumoraBridge.getUser().catch(() => null))?.nationalCode;
  if (!nationalCode) return writer === 'anybody' || PROOF_OF_SOMEBODY.test(bare);
  if (!bare.endsWith(nationalCode)) return false;
  return writer === 'anybody' || MOBILE_NUMBER.test(bare.slice(0, -nationalCode.length));
}

export async function refuseText(text: string, writer: Writer): Promise<void> {
  if (!text.trim()) throw new SigningError('signError');
  if (await provesIdentity(text, writer)) throw new SigningError('identityError');
}

/** @param document the PDF in Base64. */
export async function refusePdf(document: string): Promise<void> {
  if (!document.startsWith(PDF_START)) throw new SigningError('signError');
  // Checks only the end, since the national code would have to be there and the document may be long.
  await refuseText(document.slice(-100), 'anybody');
}
