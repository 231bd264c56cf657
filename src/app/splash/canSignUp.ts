import { screenIsRegistered } from '#/ui/NavigationHelpers';
import { AppConstants } from '../AppConstants';
import { ScreensName } from '../ScreensName';
import { System } from '../System';

/** Whether newcomers can make themselves a login in this app. */
export function canSignUp(): boolean {
  const { signUpAvailableChannels } = System.getInstance().mivoServerConfigs;
  const isOffered = signUpAvailableChannels?.some(
    ({ name }) => name === AppConstants.CHANNEL_NAMES.MOBILE_SERVICES_GPRS,
  );
  return (
    Boolean(isOffered) && screenIsRegistered(ScreensName.signupAndForgetPassword.personalIdAndCardNumberForm)
  );
}
