import { generateKeyPairSync, sign } from 'node:crypto';

const { publicKey, privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
const point = publicKey.export({ format: 'der', type: 'spki' }).subarray(-65).toString('base64');

/** Signs as a phone's certificate module does, for the holder of this national code. */
export function signAs(nationalCode: string, text: string): string {
  const key = { key: privateKey, dsaEncoding: 'ieee-p1363' } as const;
  const signature = sign('sha256', Buffer.from(text), key).toString('base64');
  return Buffer.from(JSON.stringify({ nationalCode, publicKey: point, signature })).toString('base64');
}
