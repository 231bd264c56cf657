import { AppConstants } from '#/app/AppConstants';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';

const { enrollment } = ScreensName.defineCustomer;

/** Whether people whom the bank doesn't know yet can become its customers in this app. */
export const canBecomeCustomer = (): boolean =>
  Boolean(System.getInstance().mivoServerConfigs.loginMenuList?.some(({ name }) => name === enrollment));

/** Whether newcomers can make themselves a login in this app. */
export function canSignUp(): boolean {
  const { signUpAvailableChannels } = System.getInstance().mivoServerConfigs;
  return Boolean(
    signUpAvailableChannels?.some(({ name }) => name === AppConstants.CHANNEL_NAMES.MOBILE_SERVICES_GPRS),
  );
}
