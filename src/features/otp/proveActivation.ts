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
  /** The kind of one-time password to activate. The bank is asked to send a code for it. */
  readonly type?: OtpType;
  /** The scanned QR code, for which the bank has already sent a code. */
  readonly qrContent?: OtpQrContent;
}

const { KEY_STORE_ITEMS, OBSERVER_TOPICS } = AppConstants;

/** Tells the list of generators of one-time passwords that there is a new one, and returns to it. */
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

/** Activates the generator of one-time passwords with the token that the last face scan has stored on the phone. */
const activateByFace = (
  screen: BaseScreen,
  type: OtpType,
  onRefused: (error: unknown) => void,
): Promise<void> =>
  screen.veil(async () => {
    // After a face scan, wait until its token has been stored.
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

/**
 * Starts the last step to activate a generator of one-time passwords: a code by SMS, or face recognition if the
 * customer has logged in with it.
 */
export function proveActivation(screen: BaseScreen, type: OtpType): void {
  const isByFace = User.getInstance().twoPhaseLoginType === TWO_PHASE_LOGIN_TYPE.LUMORA;
  if (!isByFace || !OtpUtils.activationWithLumoraAuthentication()) openCodeEntry(screen, { type });
  // The token of a face scan expires soon. If the bank refuses it, the customer scans his face again.
  else void activateByFace(screen, type, () => scanFace(screen, type));
}
