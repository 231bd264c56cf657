import { hmac } from '@noble/hashes/hmac.js';
import { md5 as hashMd5, sha1 as hashSha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export { bytesToHex, hexToBytes, utf8ToBytes };
type Bytes = Uint8Array<ArrayBuffer>;

/** Hex text of a digest over the UTF-8 bytes. */
export const md5 = (text: string): string => bytesToHex(hashMd5(utf8ToBytes(text)));
export const sha1 = (text: string): string => bytesToHex(hashSha1(utf8ToBytes(text)));

export const hmacSha1 = (key: Uint8Array, message: Uint8Array): Uint8Array => hmac(hashSha1, key, message);

export const bytesToUtf8 = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);

/** Newer systems have these methods built in, and they are several times as fast. */
interface NativeBase64 {
  readonly fromBase64?: (text: string) => Bytes;
  readonly prototype: { readonly toBase64?: (this: Uint8Array) => string };
}
const native = Uint8Array as unknown as NativeBase64;

/** How many characters one call of `String.fromCharCode` can safely take. */
const PIECE = 8192;

export function bytesToBase64(bytes: Uint8Array): string {
  if (native.prototype.toBase64) return native.prototype.toBase64.call(bytes);
  let characters = '';
  for (let at = 0; at < bytes.length; at += PIECE) {
    characters += String.fromCharCode(...bytes.subarray(at, at + PIECE));
  }
  return btoa(characters);
}

/** Throws if the text isn't valid Base64. */
export function base64ToBytes(text: string): Bytes {
  if (native.fromBase64) return native.fromBase64(text);
  const characters = atob(text);
  const bytes = new Uint8Array(characters.length);
  for (let at = 0; at < bytes.length; at++) bytes[at] = characters.charCodeAt(at);
  return bytes;
}
