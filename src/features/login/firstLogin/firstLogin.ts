import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { BaseScreen } from '#/kit/ui';
import { Exceptions } from '#/network/Exceptions';
import { logOut } from '#/network/logout';
import { isRefusal } from '#/network/ServiceCallError';

/** What all screens of the change hand on. */
export interface FirstLoginProps {
  /** The password has expired; the user name stays. */
  readonly onlyPasswordNeedToChange?: boolean;
  /** Opened by the one-time-password generator, which then goes on itself. */
  readonly fromOtp?: boolean;
  /** The device knows the current password. */
  readonly isBiometricLogin?: boolean;
}

export const getFirstLoginTitle = ({ onlyPasswordNeedToChange }: FirstLoginProps): string => {
  const { title, titleForPassword } = i18n.changeUserPassInFirstLogin;
  return onlyPasswordNeedToChange ? titleForPassword : title;
};

/** Every way out ends the session, and leads to where the customer logs in. */
export function leaveFirstLogin(screen: BaseScreen<FirstLoginProps>, opensLogin = false): void {
  if (!screen.props.fromOtp) {
    screen.logoutAndResetToLoginScreen(opensLogin);
    return;
  }
  void logOut();
  screen.navigationPopTo(ScreensName.otp.channelAuthentication);
}

/** The generator's login is not renewed: once it is over at the bank, nothing but another one helps. */
export function leaveWhenOver(screen: BaseScreen<FirstLoginProps>, error: unknown): void {
  if (screen.props.fromOtp && isRefusal(error, Exceptions.InvalidSessionException)) leaveFirstLogin(screen);
}
