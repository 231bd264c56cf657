import { ECDHUtils, EncryptionMode } from '#/network/ECDHUtils';
import { Services } from '#/network/Services';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import type { OtpType } from '#/utils/otp/otpItems';

interface Activation {
  readonly cif?: string;
  readonly type?: OtpType;
  /** Undefined for customers who are identified by their face, since that is their proof. */
  readonly token?: string;
  readonly title?: string;
  readonly verificationCode: string;
}

/**
 * Activates a generator of one-time passwords on this phone. The bank returns its secret key only once, encrypted for
 * this phone.
 */
export async function activateGenerator({ title, ...activation }: Activation): Promise<void> {
  const { cif, type } = activation;
  if (!type) throw new Error('Nobody has said which generator to activate.');
  const { data } = await Services.activateOtp({ ...activation, type });
  const seed = await ECDHUtils.decryptByECDH(data.secretKey, EncryptionMode.OTP);
  if (!seed) throw new Error('The seed of the generator cannot be read.');
  await OtpUtils.addNewOtp(cif, type, title, data.otpLength, data.otpGenerationPeriod, seed);
}
