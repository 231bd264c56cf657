import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { type BaseScreen, publish, showFailure } from '#/kit/ui';
import { AppConstants, KeyStoreUtils, OtpUtils } from '#/kit/utils';
import { TWO_PHASE_LOGIN_TYPE, User } from '#/models/User';
import { afterInteractions } from '#/platform/appLife';
import { activateGenerator } from '#/security/otp/activateGenerator';
import type { OtpQrContent } from '#/security/otp/VerificationCodeContent';
import type { OtpType } from '#/utils/otp/otpItems';

export interface CodeEntryProps {
  /** The bank is asked for its code. */
  readonly type?: OtpType;
  /** The bank has sent its code already. */
  readonly qrContent?: OtpQrContent;
}

const { KEY_STORE_ITEMS, OBSERVER_TOPICS } = AppConstants;

/** The phone has another generator. */
export function finishActivation(screen: BaseScreen): void {
  publish([OBSERVER_TOPICS.OTP_ADD_ITEM]);
  screen.returnTo(ScreensName.otp.main);
}

export const openCodeEntry = (screen: BaseScreen, passProps: CodeEntryProps): void =>
  screen.navigateTo({
    screenName: ScreensName.otp.verificationCodeEntry,
    title: i18n.otp.verificationCodeEntryScreen.title,
    passProps,
  });

/** With what the last scan has left on the phone. */
const activateByFace = (
  screen: BaseScreen,
  type: OtpType,
  onRefused: (error: unknown) => void,
): Promise<void> =>
  screen.veil(async () => {
    // A scan that has just ended is still being written down.
    await new Promise<void>((resolve) => void afterInteractions(resolve));
    const verificationCode = await KeyStoreUtils.get(KEY_STORE_ITEMS.LUMORA_AUTHENTICATION_TOKEN);
    await activateGenerator({ cif: User.getInstance().cif, type, verificationCode });
    finishActivation(screen);
  }, onRefused);

const scanFace = (screen: BaseScreen, type: OtpType): void =>
  screen.navigateTo({
    screenName: ScreensName.faceLoginAuthentication,
    title: i18n.login.signInToAccount,
    passProps: {
      nationalCode: User.getInstance().nationalCode ?? '',
      fromOtpActivation: true,
      onFaceLoginAuthenticationCompleted: () =>
        void activateByFace(screen, type, (error) => {
          screen.returnTo(ScreensName.otp.main);
          showFailure(error, 'otp.exceptions');
        }),
    },
  });

/** The last proof before the phone becomes a generator: a code by SMS, or the face that has logged in. */
export function proveActivation(screen: BaseScreen, type: OtpType): void {
  const isByFace = User.getInstance().twoPhaseLoginType === TWO_PHASE_LOGIN_TYPE.LUMORA;
  if (!isByFace || !OtpUtils.activationWithLumoraAuthentication()) openCodeEntry(screen, { type });
  // Scans are good for a while only.
  else void activateByFace(screen, type, () => scanFace(screen, type));
}
