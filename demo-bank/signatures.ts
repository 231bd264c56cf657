import { Refusal } from './refusal';
import type { Session } from './sessions';

/** What a certificate or a face scan of the demo phones says: whose it is, and which text was signed. */
interface Proof {
  readonly nationalCode?: unknown;
  readonly rawData?: unknown;
}

/** The demo phones write their proofs as base64 of a JSON record. */
function readProof(proof: unknown): Proof {
  try {
    const value: unknown = JSON.parse(Buffer.from(String(proof), 'base64').toString('utf8'));
    return typeof value === 'object' && value !== null ? value : {};
  } catch {
    return {};
  }
}

/** Uses up the text that the bank gave out for signing. */
export function redeemSignature(session: Session, service: string, signature: unknown): void {
  const { nationalCode, rawData } = readProof(signature);
  const { toSign, customer } = session;
  const isGood =
    toSign?.service === service && rawData === toSign.rawData && nationalCode === customer?.nationalCode;
  if (!isGood) throw new Refusal('digital_signature_is_not_valid');
  session.toSign = undefined;
}

export function checkFace(session: Session, token: unknown): void {
  if (session.customer === undefined || readProof(token).nationalCode !== session.customer.nationalCode) {
    throw new Refusal('Invalid_token_error');
  }
}
