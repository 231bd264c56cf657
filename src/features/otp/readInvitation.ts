import { AppConstants } from '#/kit/utils';
import type { OtpQrContent } from '#/security/otp/VerificationCodeContent';
import type { OtpType } from '#/utils/otp/otpItems';

/**
 * The content of the bank's QR code for activating one-time passwords. If it names no type, the customer chooses one of
 * the card's passwords.
 */
export type Invitation = Omit<OtpQrContent, 'serviceChannelOtpType'> &
  Partial<Pick<OtpQrContent, 'serviceChannelOtpType'>>;

const TYPES: readonly unknown[] = Object.values(AppConstants.OTP.TYPES);
const isType = (value: unknown): value is OtpType => TYPES.includes(value);
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

function parse(text: string): Readonly<Record<string, unknown>> {
  try {
    const content: unknown = JSON.parse(text);
    return typeof content === 'object' && content ? { ...content } : {};
  } catch {
    return {};
  }
}

/** Reads a scanned QR code; `undefined` if it isn't one of the bank's. */
export function readInvitation(text: string): Invitation | undefined {
  const {
    token,
    cif,
    title,
    verificationCodeLength,
    channelNameInAuthServer,
    serviceChannelOtpType: type,
  } = parse(text);
  const codeLength = Number(verificationCodeLength);
  if (!isText(token) || !isText(cif) || !Number.isInteger(codeLength) || codeLength < 1) return undefined;
  if (type ? !isType(type) : !channelNameInAuthServer) return undefined;
  return {
    token,
    cif,
    verificationCodeLength: codeLength,
    title: isText(title) ? title : undefined,
    serviceChannelOtpType: isType(type) ? type : undefined,
  };
}
