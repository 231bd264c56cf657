import { createPublicKey, verify } from 'node:crypto';
import type { Customer } from './customers';
import { Refusal } from './refusal';
import type { Session } from './sessions';

/** A signature as the phones' certificate module writes it: this record in base64, with the certificate. */
interface Signed {
  readonly nationalCode: string;
  /** Uncompressed P-256 point, base64. */
  readonly publicKey: string;
  /** ECDSA with SHA-256: the numbers r and s one after the other, in base64. */
  readonly signature: string;
}

/** The national code of whoever has signed this text, or undefined if the signature isn't valid. */
function findSigner(signed: unknown, textOf: (nationalCode: string) => string): string | undefined {
  try {
    const { nationalCode, publicKey, signature } = JSON.parse(
      Buffer.from(String(signed), 'base64').toString('utf8'),
    ) as Signed;
    const point = Buffer.from(publicKey, 'base64');
    const [x, y] = [point.subarray(1, 33), point.subarray(33)].map((part) => part.toString('base64url'));
    const key = createPublicKey({ key: { kty: 'EC', crv: 'P-256', x, y }, format: 'jwk' });
    const isGood = verify(
      'sha256',
      Buffer.from(textOf(nationalCode)),
      { key, dsaEncoding: 'ieee-p1363' },
      Buffer.from(signature, 'base64'),
    );
    return isGood ? nationalCode : undefined;
  } catch {
    // A signature that can't be read isn't valid.
    return undefined;
  }
}

export const isSignedBy = ({ nationalCode }: Customer, text: string, signed: unknown): boolean =>
  findSigner(signed, () => text) === nationalCode;

/** Checks the customer's signature for these fields of a request. Each text that the bank gives out is valid once. */
export function redeemSignature(
  session: Session,
  service: string,
  signed: unknown,
  fields: Readonly<Record<string, unknown>> = {},
): void {
  const { toSign, customer } = session;
  const isMeant = Object.entries(fields).every(
    ([name, value]) => String(toSign?.info?.[name]) === String(value),
  );
  if (!customer || toSign?.service !== service || !isMeant || !isSignedBy(customer, toSign.rawData, signed)) {
    throw new Refusal('digital_signature_is_not_valid');
  }
  session.toSign = undefined;
}

/**
 * The national code of somebody who proves by a certificate who he is. He has signed his mobile number together with
 * this code.
 */
export function identifySigner({ rawData, signature }: Readonly<Record<string, unknown>>): string {
  const signer = findSigner(signature, (nationalCode) => `${String(rawData)}${nationalCode}`);
  if (!signer) throw new Refusal('digital_signature_is_not_valid');
  return signer;
}

/** In the demo, the token of the face authentication contains the customer's national code. */
export function checkFace({ customer }: Session, token: string): void {
  if (token !== `face-${customer?.nationalCode}`) throw new Refusal('Invalid_token_error');
}
