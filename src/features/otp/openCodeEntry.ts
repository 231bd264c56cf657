import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import type { BaseScreen } from '#/ui/base/BaseScreen';
import type { CodeEntryProps } from './VerificationCodeEntryScreen';

export const openCodeEntry = (screen: BaseScreen, passProps: CodeEntryProps): void =>
  screen.navigateTo({
    screenName: ScreensName.otp.verificationCodeEntry,
    title: i18n.otp.verificationCodeEntryScreen.title,
    passProps,
  });
