import { User } from '#/models/User';
import { CustomerApi } from '#/network/apis/CustomerApi';
import type { LoginAnswer } from '#/network/loginBody';
import type { ServerResponse } from '#/network/ServerResponse';
import { Services } from '#/network/Services';
import { SessionManager } from '#/network/SessionManager';
import { buildConfig } from '#/platform/buildConfig';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { CustomerInformationManager } from '#/utils/customer/CustomerInformationManager';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { resolvePermissionNames } from '#/utils/text/serverTexts';
import { AppConfiguration } from '#/app/AppConfiguration';
import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { withMapPermission } from '../permissions/withMapPermission';

const { LOGIN_TYPES } = AppConstants;

interface LoginData {
  readonly username: string;
  readonly password: string;
  readonly isBiometric: boolean;
  readonly loginResponse: ServerResponse<LoginAnswer>;
}

/** The bank's customer whom this device remembers. */
const getKnownCustomer = async () => (await CustomerInformationManager.getInfo()).MOBILE_BANK?.BANK;

export const checkCustomerAlreadyExist = async (): Promise<boolean> => Boolean(await getKnownCustomer());

/** Whether the device was another customer's until now. What a newcomer has saved on it is his own. */
export async function belongsToAnother(nationalCode?: string): Promise<boolean> {
  const known = await getKnownCustomer();
  return known !== undefined && known.nationalCode !== nationalCode;
}

/** An answer without cookies leaves the session as it is. */
async function takeSession({ headers }: ServerResponse): Promise<void> {
  const cookies = headers['set-cookie'];
  if (cookies) await SessionManager.reset(cookies);
}

/** Makes the answer of a login the session, and its customer the one logged in. */
export async function updateSessionAndSetUser(login: LoginData): Promise<void> {
  const { username, password, isBiometric, loginResponse } = login;
  await takeSession(loginResponse);
  const user = User.getInstance();
  // The sheet that renews an expired session logs in under this name.
  user.setInfo({ username, ...loginResponse.data });
  if (isBiometric || !user.cif) return;
  // A login doesn't depend on the housekeeping of its shortcut.
  await BiometricsUtils.resetBiometricIfUserDataChanged(user.cif, username, password).catch(() => undefined);
}

/** What the logged-in customer may do, and the configuration as the bank gives it to him. */
export async function initConfig(): Promise<void> {
  const { mivoServerConfigs } = System.getInstance();
  const answer = await CustomerApi.getPermissions({ version: 'V2' });
  if (mivoServerConfigs.jwtEnabled) await takeSession(answer);
  mivoServerConfigs.customersPrivatePermissions = resolvePermissionNames(withMapPermission(answer.data));
  await AppConfiguration.onConfigListResponseReceived(
    await Services.getConfigList(buildConfig.APP_TYPE ?? ''),
  );
}

/** Whether a login goes on to the offer of biometric login. Forgets the device's earlier customer on the way. */
export async function needToShowBiometricStep(
  nationalCode: string | undefined,
  loginType: string,
  isBiometric: boolean,
): Promise<boolean> {
  // A broken sensor must not keep the earlier customer's cards for this one.
  const isAvailable = await BiometricsUtils.isBiometricSensorAvailable().catch(() => false);
  const isOther = await belongsToAnother(nationalCode);
  const isNew = isOther || !(await checkCustomerAlreadyExist());
  if (isOther) await GeneralUtils.resetStoredData();
  if (loginType === LOGIN_TYPES.OTP) await OtpUtils.setOtpUsageTime();
  return loginType === LOGIN_TYPES.USERNAME_PASSWORD && !isBiometric && isAvailable && isNew;
}
