import { publish } from '#/kit/ui';
import { AppConstants, CustomerInformationManager, GeneralUtils } from '#/kit/utils';
import { User } from '#/models/User';
import { logOut } from '#/network/logout';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { belongsToAnother, initConfig } from '#/utils/customer/loginHelpers';

/** Whom the bank has given a login or a new password. */
export type SignedUp = Readonly<Partial<Record<'cif' | 'nationalCode', string>>> & {
  readonly isLoggedIn?: boolean;
};

/** The login screens look for the finger's login anew once they are in sight. */
const BIOMETRIC_NEWS = 1000;

/** The phone is his: what it keeps for the customer before goes, and so does the password that is no longer good. */
export async function keepAsOwner({ nationalCode, cif }: SignedUp): Promise<void> {
  if (await belongsToAnother(nationalCode)) await GeneralUtils.resetStoredData();
  else await BiometricsUtils.resetBiometric().catch(() => undefined);
  setTimeout(() => publish([AppConstants.OBSERVER_TOPICS.BIOMETRIC_CHANGE_STATE]), BIOMETRIC_NEWS);
  const { SECTIONS, USER_TYPES } = CustomerInformationManager;
  const customer = { nationalCode, cif, userType: USER_TYPES.BANK };
  await CustomerInformationManager.setInfo([customer], SECTIONS.MOBILE_BANK);
}

/** True when he can go on without a login, because the session is his already. */
export async function enterAtOnce(customer: SignedUp): Promise<boolean> {
  // Without a login a customer number would make the whole app take him for logged in.
  if (customer.isLoggedIn !== true) return false;
  User.getInstance().setInfo(customer);
  try {
    await initConfig();
    return true;
  } catch {
    // He can still log in by himself.
    void logOut();
    return false;
  }
}
