import { publish } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { User } from '#/models/User';
import { logOut } from '#/network/logout';
import { session } from '#/network/session';
import type { Credentials } from '#/platform/credentials';
import { enter, initConfig } from '#/utils/customer/loginHelpers';
import { takePhone } from '#/utils/customer/phoneOwner';

/** Whom the bank has given a login or a new password. */
export type SignedUp = Readonly<Partial<Record<'cif' | 'nationalCode', string>>> & {
  readonly isLoggedIn?: boolean;
};

/** The login screens look for the finger's login anew once they are in sight. */
const BIOMETRIC_NEWS = 1000;

/** The phone is his, though he still has to log in: what it keeps for the customer before goes. */
export async function keepAsOwner(customer: SignedUp, login: Credentials): Promise<void> {
  await takePhone(customer, login);
  setTimeout(() => publish([AppConstants.OBSERVER_TOPICS.BIOMETRIC_CHANGE_STATE]), BIOMETRIC_NEWS);
}

/** True when he can go on without a login, because the bank has made the session his already. */
export async function enterAtOnce(customer: SignedUp, { username, password }: Credentials): Promise<boolean> {
  if (customer.isLoggedIn !== true) return false;
  if (!session.begin({ way: { kind: 'usernamePassword', username }, cif: customer.cif })) return false;
  User.getInstance().setInfo(customer);
  try {
    await initConfig();
  } catch {
    // He can still log in by himself.
    void logOut();
    return false;
  }
  await enter({ password });
  return true;
}
