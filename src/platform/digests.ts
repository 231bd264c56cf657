import { hmac } from '@noble/hashes/hmac.js';
import { md5 as hashMd5, sha1 as hashSha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export { bytesToHex, hexToBytes, utf8ToBytes };
export type Bytes = Uint8Array<ArrayBuffer>;

/** Hex text of a digest over the UTF-8 bytes. */
export const md5 = (text: string): string => bytesToHex(hashMd5(utf8ToBytes(text)));
export const sha1 = (text: string): string => bytesToHex(hashSha1(utf8ToBytes(text)));

export const hmacSha1 = (key: Uint8Array, message: Uint8Array): Uint8Array => hmac(hashSha1, key, message);

const ALPHABET = utf8ToBytes('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/');
const PADDING = 61;
const PLACES = new Uint8Array(128).fill(255);
ALPHABET.forEach((code, place) => (PLACES[code] = place));

export const bytesToUtf8 = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);

export function bytesToBase64(bytes: Uint8Array): string {
  const text = new Uint8Array(Math.ceil(bytes.length / 3) * 4);
  let at = 0;
  for (let index = 0; index < bytes.length; index += 3) {
    const [first = 0, second = 0, third = 0] = [bytes[index], bytes[index + 1], bytes[index + 2]];
    text[at++] = ALPHABET[first >> 2] as number;
    text[at++] = ALPHABET[((first & 3) << 4) | (second >> 4)] as number;
    text[at++] = ALPHABET[((second & 15) << 2) | (third >> 6)] as number;
    text[at++] = ALPHABET[third & 63] as number;
  }
  const missing = (3 - (bytes.length % 3)) % 3;
  text.fill(PADDING, text.length - missing);
  return bytesToUtf8(text);
}

/** Throws on a text that is no Base64. */
export function base64ToBytes(text: string): Bytes {
  let end = text.length;
  while (end > 0 && text.charCodeAt(end - 1) === PADDING) end--;
  const bytes = new Uint8Array(Math.floor((end * 3) / 4));
  let at = 0;
  let wrong = 0;
  for (let index = 0; index < end; index += 4) {
    const first = PLACES[text.charCodeAt(index)] ?? 255;
    const second = PLACES[text.charCodeAt(index + 1)] ?? 255;
    const third = index + 2 < end ? (PLACES[text.charCodeAt(index + 2)] ?? 255) : 0;
    const fourth = index + 3 < end ? (PLACES[text.charCodeAt(index + 3)] ?? 255) : 0;
    wrong |= first | second | third | fourth;
    bytes[at++] = (first << 2) | (second >> 4);
    bytes[at++] = (second << 4) | (third >> 2);
    bytes[at++] = (third << 6) | fourth;
  }
  if (wrong > 63) throw new Error('The text is no Base64.');
  return bytes;
}
