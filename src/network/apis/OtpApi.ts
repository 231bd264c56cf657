import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Loose } from '../operation';

const { otp } = ApiMapping;

export const OtpApi = {
  proposeOneTimePassword: api<{ otpType?: string }>(otp.proposeOneTimePassword).record<
    Loose<'cif' | 'otpType'>
  >(),
  activateOneTimePassword: api<{ secretKey: string }>(otp.activateOneTimePassword).record<
    Loose<'otpType' | 'cif' | 'clientPublicKey' | 'cipherText'>
  >(),
};
