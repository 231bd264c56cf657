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

/** What needs no answer of the bank is done while the logo moves. The customer's settings must hold by then. */
export async function prepareLogin(): Promise<void> {
  prepareEncryption();
  getCurrentTimezone('SHORT');
  const isKnown = await checkCustomerAlreadyExist().catch(() => false);
  await Navigation.preload([nextScreen(isKnown)]);
  // Started with the login, it would hold up the first letters that are typed.
  if (isKnown) fetchHome();
}
