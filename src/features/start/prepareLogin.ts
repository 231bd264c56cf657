import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { prepareEncryption } from '#/network/Networking';
import { Navigation } from '#/platform/navigation';
import { fetchHome } from '#/ui/base/bottomTabs';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { checkCustomerAlreadyExist } from '#/utils/customer/phoneOwner';
import { getCurrentTimezone } from '#/utils/dates/timeZoneName';

function nextScreen(isKnown: boolean) {
  if (GeneralUtils.appIsOtp()) return ScreensName.otp.loginScreen;
  if (System.getInstance().themeConfig.loginScreenTemplate !== 'V3') return ScreensName.login;
  return isKnown ? ScreensName.login2 : ScreensName.customerOrNotScreen;
}

/**
 * Prepares the login while the logo is animated, as far as that needs no answer of the bank. The customer's settings
 * must be loaded by then.
 */
export async function prepareLogin(): Promise<void> {
  prepareEncryption();
  getCurrentTimezone('SHORT');
  const isKnown = await checkCustomerAlreadyExist().catch(() => false);
  await Navigation.preload([nextScreen(isKnown)]);
  // Loads the code of the home screen now. Loading it while the customer types on the login page would delay his first
  // letters.
  if (isKnown) fetchHome();
}
