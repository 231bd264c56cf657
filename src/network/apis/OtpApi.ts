import { apiOnce } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { otp } = ApiMapping;

export const OtpApi = {
  proposeOneTimePassword: apiOnce<{ otpType?: string }>(otp.proposeOneTimePassword).record<
    Fields<'cif' | 'otpType'>
  >(),
  activateOneTimePassword: apiOnce<{ secretKey: string }>(otp.activateOneTimePassword).record<
    Fields<'otpType' | 'cif' | 'clientPublicKey' | 'cipherText'>
  >(),
};
