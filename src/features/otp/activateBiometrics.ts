import { showError } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';

/** The stored value is never used. If the phone releases it, the customer has proven his identity. */
const MARK = 'generator';

/**
 * Lets the customer open the generators of one-time passwords with fingerprint or face recognition. Returns false if
 * the phone refuses; the customer has then seen an error.
 */
export async function activateBiometrics(): Promise<boolean> {
  try {
    await BiometricsUtils.activateBiometric(MARK, MARK, AppConstants.APP_TYPE.OTP);
    return true;
  } catch {
    showError();
    return false;
  }
}
