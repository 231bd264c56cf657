import { ScreensName } from '#/app/ScreensName';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import { User } from '#/models/User';
import type { LoginCredentials } from './Login';

/** Opens the home screen, or the change of credentials if the bank demands new ones first. */
export function leadOn({ type, isBiometric = false }: LoginCredentials): void {
  const screen = GeneralUtils.getCurrentScreen();
  const { forceChangeUsernameInFirstLogin, remainingDayToExpirePassword = 1 } = User.getInstance();
  const { main: screenName } = ScreensName.changeUserPassInFirstLogin;
  if (type === AppConstants.LOGIN_TYPES.OTP) {
    screen?.resetToHomeScreen();
  } else if (forceChangeUsernameInFirstLogin) {
    screen?.navigateTo({ screenName });
  } else if (remainingDayToExpirePassword <= 0) {
    const passProps = { onlyPasswordNeedToChange: true, isBiometricLogin: isBiometric };
    screen?.navigateTo({ screenName, passProps });
  } else {
    screen?.resetToHomeScreen();
  }
}
