import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { BaseScreen } from '#/kit/ui';
import { Exceptions } from '#/network/Exceptions';
import { logOut } from '#/network/logout';
import { isRefusal } from '#/network/ServiceCallError';

/** Properties that each screen for changing user name and password passes to the next. */
export interface FirstLoginProps {
  /** True when only the expired password is changed, and not the user name. */
  readonly onlyPasswordNeedToChange?: boolean;
  /** True when opened by the generator of one-time passwords. The customer returns there at the end. */
  readonly fromOtp?: boolean;
  /** True after a login by finger or face: the phone then knows the current password. */
  readonly isBiometricLogin?: boolean;
}

export const getFirstLoginTitle = ({ onlyPasswordNeedToChange }: FirstLoginProps): string => {
  const { title, titleForPassword } = i18n.changeUserPassInFirstLogin;
  return onlyPasswordNeedToChange ? titleForPassword : title;
};

/** Ends the session, and returns to the screen where the customer logs in. */
export function leaveFirstLogin(screen: BaseScreen<FirstLoginProps>, opensLogin = false): void {
  if (!screen.props.fromOtp) {
    screen.logoutAndResetToLoginScreen(opensLogin);
    return;
  }
  void logOut();
  screen.navigationPopTo(ScreensName.otp.channelAuthentication);
}

/**
 * When the generator of one-time passwords has opened these screens, their session can't be renewed. If the bank has
 * ended it, the customer must log in again.
 */
export function leaveWhenOver(screen: BaseScreen<FirstLoginProps>, error: unknown): void {
  if (screen.props.fromOtp && isRefusal(error, Exceptions.InvalidSessionException)) leaveFirstLogin(screen);
}
