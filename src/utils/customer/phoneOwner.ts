import { User } from '#/models/User';
import { GeneralUtils } from '../GeneralUtils';
import { BiometricsUtils } from './BiometricsUtils';
import { CustomerInformationManager } from './CustomerInformationManager';
import { getInfo } from './customerInformation';

interface Customer {
  readonly cif?: string;
  readonly nationalCode?: string;
}

interface PasswordLogin {
  readonly username: string;
  readonly password: string;
}

/** The bank's customer whom this device remembers. */
const getOwner = async () => (await getInfo()).MOBILE_BANK?.BANK;

export const checkCustomerAlreadyExist = async (): Promise<boolean> => Boolean(await getOwner());

/** Whether the device was another customer's until now. What a newcomer has saved on it is his own. */
export async function belongsToAnother(nationalCode?: string): Promise<boolean> {
  const owner = await getOwner();
  return owner !== undefined && owner.nationalCode !== nationalCode;
}

/**
 * The finger's login follows the password of the phone's owner, and of nobody else: on a borrowed phone the owner's
 * finger would open another account. Never fails: then the next try by finger says so.
 */
export async function renewFingerLogin(
  password: string,
  { username = '', nationalCode }: Partial<PasswordLogin> & Customer = User.getInstance(),
): Promise<void> {
  const owner = await getOwner();
  if (!owner || owner.nationalCode !== nationalCode) return;
  await BiometricsUtils.resetBiometricIfUserDataChanged(owner.cif, username, password).catch(() => undefined);
}

/**
 * The phone is his from now on, and what it keeps for the customer before goes. Only for who has proven everything.
 * @param login his password, when he has typed it.
 */
export async function takePhone(customer: Customer, login?: PasswordLogin): Promise<void> {
  const { nationalCode, cif } = customer;
  const owner = await getOwner();
  // What is stored before the first login is of nobody whom this phone knows.
  if (!owner) await BiometricsUtils.resetBiometric().catch(() => undefined);
  else if (owner.nationalCode !== nationalCode) await GeneralUtils.resetStoredData();
  else if (login) await renewFingerLogin(login.password, { ...customer, username: login.username });
  const { SECTIONS, USER_TYPES } = CustomerInformationManager;
  const record = { nationalCode, cif, userType: USER_TYPES.BANK };
  await CustomerInformationManager.setInfo([record], SECTIONS.MOBILE_BANK);
}
