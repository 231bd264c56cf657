import { convertNumbersToEnglish } from '#/utils/text/digits';
import { LumoraBridge } from '../certificates/LumoraBridge';
import { SigningError } from '../certificates/SigningError';

/** The bank writes texts for orders and logins; pages, documents and messages bring those of anybody. */
export type Writer = 'bank' | 'anybody';

const PDF_START = 'JVBERi';
const MOBILE_NUMBER = /^(?:\+98|0098|98|0)?9\d{9}$/;
/** Of a mobile number and a national code, whosever they are. */
const PROOF_OF_SOMEBODY = /^(?:\+98|0098|98|0)?9\d{9}\d{10}$/;
/** What a reader of the text may leave out. */
const INVISIBLE = /[\s\p{C}]/gu;

/**
 * A mobile number and the holder's national code, signed by him, are all that the bank asks of somebody who wants
 * a new password.
 */
async function provesIdentity(text: string, writer: Writer): Promise<boolean> {
  const bare = convertNumbersToEnglish(text).replace(INVISIBLE, '');
  // Whoever is logged in may be somebody else.
  const nationalCode = (await LumoraBridge.getUser().catch(() => null))?.nationalCode;
  if (!nationalCode) return writer === 'anybody' || PROOF_OF_SOMEBODY.test(bare);
  if (!bare.endsWith(nationalCode)) return false;
  return writer === 'anybody' || MOBILE_NUMBER.test(bare.slice(0, -nationalCode.length));
}

export async function refuseText(text: string, writer: Writer): Promise<void> {
  if (!text.trim()) throw new SigningError('signError');
  if (await provesIdentity(text, writer)) throw new SigningError('identityError');
}

/** @param document in Base64. */
export async function refusePdf(document: string): Promise<void> {
  if (!document.startsWith(PDF_START)) throw new SigningError('signError');
  // Only its end matters, and it may be long.
  await refuseText(document.slice(-100), 'anybody');
}
