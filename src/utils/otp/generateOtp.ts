import { hmacSha1 } from '#/platform/digests';

interface OtpInput {
  /** The secret from which the one-time passwords are calculated, as hexadecimal text. */
  readonly secretKey: string;
  /** `currentTime` and `timePeriod` are in milliseconds. */
  readonly currentTime: number;
  readonly timePeriod: number;
  /** How many digits the one-time password has, from 1 to 9. */
  readonly otpLength: number;
}

function decodeHex(text: string): Uint8Array {
  if (text.length % 2) throw new Error('Hex string length must be factor of 2');
  return Uint8Array.from({ length: text.length / 2 }, (_, index) =>
    Number.parseInt(text.slice(2 * index, 2 * index + 2), 16),
  );
}

/** The one-time password for the current period, by RFC 6238 with HMAC-SHA1. */
export function generateOtp({ secretKey, currentTime, timePeriod, otpLength }: OtpInput): string {
  const counter = Math.floor(currentTime / timePeriod);
  const message = new DataView(new ArrayBuffer(8));
  message.setUint32(0, Math.floor(counter / 2 ** 32));
  message.setUint32(4, counter % 2 ** 32);
  const digest = hmacSha1(decodeHex(secretKey), new Uint8Array(message.buffer));
  const offset = (digest.at(-1) ?? 0) & 0xf;
  const value = new DataView(digest.buffer, digest.byteOffset).getUint32(offset) & 0x7fffffff;
  return String(value % 10 ** otpLength).padStart(otpLength, '0');
}

/** Milliseconds until the one-time password changes. */
export const getRemainingTimeForCurrentOtp = (currentTime: number, timePeriod: number): number =>
  timePeriod - (currentTime % timePeriod);
