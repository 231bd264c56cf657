import { ScreensName } from '#/app/ScreensName';
import type { BaseScreen } from '#/kit/ui';
import { GeneralUtils } from '#/kit/utils';
import { getBrandStatusBarConfig } from '#/ui/base/statusBars';

/** Opens the generators, after the customer has proven that they are his. */
export function openGenerators(screen: BaseScreen): void {
  const main = { screenName: ScreensName.otp.main, statusBar: getBrandStatusBarConfig() };
  if (GeneralUtils.appIsOtp()) {
    screen.resetToScreen({
      ...main,
      passProps: { customBackButtonBehavior: () => screen.confirmAppExit() },
    });
  } else {
    // Swiping back would lead to the PIN.
    screen.navigateTo({ ...main, popGesture: false });
  }
}
