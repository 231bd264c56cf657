import { AppConfiguration } from '#/utils/configuration/AppConfiguration';
import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { User } from '#/models/User';
import { CustomerApi } from '#/network/apis/CustomerApi';
import type { LoginAnswer } from '#/network/loginBody';
import type { ServerResponse } from '#/network/ServerResponse';
import { Services } from '#/network/Services';
import { session, type Way } from '#/network/session';
import { SessionManager } from '#/network/SessionManager';
import { buildConfig } from '#/platform/buildConfig';
import { resolvePermissionNames } from '#/utils/text/serverTexts';
import { withMapPermission } from '../permissions/withMapPermission';
import { BiometricsUtils } from './BiometricsUtils';
import { belongsToAnother, checkCustomerAlreadyExist, type PasswordLogin, takePhone } from './phoneOwner';

interface LoginData {
  readonly loginResponse: Pick<ServerResponse<LoginAnswer>, 'data' | 'headers'>;
  readonly way: Way;
  readonly onLeft?: () => void;
}

/**
 * Makes the answer of a login the session, and its customer the one whose proofs are awaited. False when another
 * customer's session is to be renewed.
 */
export function updateSessionAndSetUser({ loginResponse, way, onLeft }: LoginData): boolean {
  const { data, headers } = loginResponse;
  const isHis = session.begin({ cookies: headers['set-cookie'], way, cif: data.cif, onLeft });
  if (isHis) User.getInstance().setInfo(data);
  return isHis;
}

/**
 * The end of every login. What belongs to the phone's owner changes only here.
 * @param proof when he has come in by his password.
 */
export async function enter(proof?: Omit<PasswordLogin, 'username'>): Promise<void> {
  const { cif, nationalCode, username = '', authKey } = User.getInstance();
  const login = proof && { ...proof, username };
  // The next login tries again what the phone's store refuses.
  await takePhone({ cif, nationalCode }, login).catch(() => undefined);
  // He may have left meanwhile, and another be on his way in.
  if (session.cookie === authKey) session.enter();
}

/** What the logged-in customer may do, and the configuration as the bank gives it to him. */
export async function initConfig(): Promise<void> {
  const { mivoServerConfigs } = System.getInstance();
  const { data, headers } = await CustomerApi.getPermissions({ version: 'V2' });
  const cookies = headers['set-cookie'];
  if (mivoServerConfigs.jwtEnabled && cookies) await SessionManager.reset(cookies);
  mivoServerConfigs.customersPrivatePermissions = resolvePermissionNames(withMapPermission(data));
  await AppConfiguration.onConfigListResponseReceived(
    await Services.getConfigList(buildConfig.APP_TYPE ?? ''),
  );
}

/** Whether a login goes on to the offer of biometric login: only for who is new on this phone. */
export async function needToShowBiometricStep(
  nationalCode: string | undefined,
  loginType: string,
  isBiometric: boolean,
): Promise<boolean> {
  if (loginType !== AppConstants.LOGIN_TYPES.USERNAME_PASSWORD || isBiometric) return false;
  const isNew = (await belongsToAnother(nationalCode)) || !(await checkCustomerAlreadyExist());
  return isNew && (await BiometricsUtils.isBiometricSensorAvailable().catch(() => false));
}
