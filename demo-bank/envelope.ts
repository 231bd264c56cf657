import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';

const NONCE = 12;
const TAG = 16;

/** Marks an answer whose body is cipher text. */
export const ENCRYPTED_ANSWER = { K2K33B9B: 'Sf83k-32583' } as const;

/** base64(nonce ‖ cipher text ‖ tag) */
export function seal(plain: string, secret: Buffer): string {
  const nonce = randomBytes(NONCE);
  const cipher = createCipheriv('aes-256-gcm', secret, nonce);
  return Buffer.concat([nonce, cipher.update(plain, 'utf8'), cipher.final(), cipher.getAuthTag()]).toString(
    'base64',
  );
}

/** Throws when the text was not sealed with this secret or has been changed. */
export function open(sealed: string, secret: Buffer): string {
  const bytes = Buffer.from(sealed, 'base64');
  if (bytes.length < NONCE + TAG) throw new Error('The cipher text is too short.');
  const decipher = createDecipheriv('aes-256-gcm', secret, bytes.subarray(0, NONCE));
  decipher.setAuthTag(bytes.subarray(-TAG));
  return Buffer.concat([decipher.update(bytes.subarray(NONCE, -TAG)), decipher.final()]).toString('utf8');
}
