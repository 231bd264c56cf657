import { ScreensName } from '#/app/ScreensName';
import type { BaseScreen } from '#/kit/ui';
import { GeneralUtils } from '#/kit/utils';
import { getBrandStatusBarConfig } from '#/ui/base/statusBars';

/** Opens the phone's generators of one-time passwords, after the customer has proven that they are his. */
export function openGenerators(screen: BaseScreen): void {
  const main = { screenName: ScreensName.otp.main, statusBar: getBrandStatusBarConfig() };
  if (GeneralUtils.appIsOtp()) {
    screen.resetToScreen({
      ...main,
      passProps: { customBackButtonBehavior: () => screen.confirmAppExit() },
    });
  } else {
    // Swiping back would lead to the screen that asks for the PIN.
    screen.navigateTo({ ...main, popGesture: false });
  }
}
