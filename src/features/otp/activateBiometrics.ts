import { showError } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';

/** Nobody reads it: that the phone gives it out is the proof. */
const MARK = 'generator';

/** Lets finger or face open the generators; false when the phone refuses, of which the customer is told. */
export async function activateBiometrics(): Promise<boolean> {
  try {
    await BiometricsUtils.activateBiometric(MARK, MARK, AppConstants.APP_TYPE.OTP);
    return true;
  } catch {
    showError();
    return false;
  }
}
