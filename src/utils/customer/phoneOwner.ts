import { User } from '#/models/User';
import { GeneralUtils } from '../GeneralUtils';
import { BiometricsUtils } from './BiometricsUtils';
import { CustomerInformationManager } from './CustomerInformationManager';
import { getInfo } from './customerInformation';

interface Customer {
  readonly cif?: string;
  readonly nationalCode?: string;
}

export interface PasswordLogin {
  readonly username: string;
  readonly password: string;
  /** Given out by the phone for his finger or his face: what it stores is his. */
  readonly isBiometric?: boolean;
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
  { username, nationalCode }: Partial<PasswordLogin> & Customer = User.getInstance(),
): Promise<void> {
  const owner = await getOwner();
  // Without a name it would open nothing, and never say why.
  if (!username || !owner || owner.nationalCode !== nationalCode) return;
  await BiometricsUtils.resetBiometricIfUserDataChanged(owner.cif, username, password).catch(() => undefined);
}

/**
 * The phone is his from now on, and what it keeps for the customer before goes. Only for who has proven everything.
 * @param login when he has come in by his password.
 */
export async function takePhone(customer: Customer, login?: PasswordLogin): Promise<void> {
  const { nationalCode, cif } = customer;
  const owner = await getOwner();
  const isBiometric = login?.isBiometric === true;
  if (owner && owner.nationalCode !== nationalCode) await GeneralUtils.resetStoredData();
  // What is stored before the first login is of nobody whom this phone knows.
  else if (!owner && !isBiometric) await BiometricsUtils.resetBiometric().catch(() => undefined);
  else if (login && !isBiometric)
    await renewFingerLogin(login.password, { ...customer, username: login.username });
  const { SECTIONS, USER_TYPES } = CustomerInformationManager;
  const record = { nationalCode, cif, userType: USER_TYPES.BANK };
  await CustomerInformationManager.setInfo([record], SECTIONS.MOBILE_BANK);
}
