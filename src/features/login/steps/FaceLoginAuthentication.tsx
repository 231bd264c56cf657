import { createRef, type ReactNode } from 'react';
import { beginErrand } from '#/app/errands';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, PanelContainer, ScreenLoader, ScreenView } from '#/kit/ui';
import { AppConstants, DigitalSigningUtils, KeyStoreUtils, OtpUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { type CertificateResult, onCertificateResult } from '#/platform/certificates';
import { describeEnrollmentResult, describeSigningError } from '#/security/certificates/SigningError';
import { CustomerColors } from '#/theme/CustomerColors';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { HintRowItem } from '#/ui/basics/HintRowItem';
import { themedStyles } from '#/ui/styles/themedStyles';

interface FaceLoginAuthenticationProps {
  readonly nationalCode: string;
  /** The second value says that a face has proven it. */
  readonly onFaceLoginAuthenticationCompleted: (nationalCode: string, isFaceLogin: true) => void;
  /** The screen was left without a proof. */
  readonly onGivenUp?: () => void;
  /** True when the opener has ended the login after this failure, and said why. */
  readonly endsFor?: (error: unknown) => boolean;
  /** The opener goes on where this screen was opened, so it closes first. */
  readonly fromLoginModal?: boolean;
  /** The scan is wanted itself; no login is under way. */
  readonly fromOtpActivation?: boolean;
  readonly loginByChannel?: boolean;
}

/** The customer proves by his face who he is. */
export class FaceLoginAuthentication extends BaseScreen<FaceLoginAuthenticationProps> {
  private readonly loader = createRef<ScreenLoader>();
  /** From the press of the button to the result of the scan. */
  private stopListening?: () => void;
  private endErrand?: () => void;
  private isProven = false;

  override componentDidMount(): void {
    this.endErrand = beginErrand();
  }

  override componentWillUnmount(): void {
    this.endScan();
  }

  override onBack(): void {
    if (!this.isProven) this.props.onGivenUp?.();
  }

  private endScan(): void {
    this.stopListening?.();
    this.stopListening = undefined;
    this.endErrand?.();
    this.endErrand = undefined;
  }

  private readonly onContinueButtonPress = async (): Promise<void> => {
    if (this.stopListening) return;
    this.stopListening = onCertificateResult(this.onActivityResult);
    this.endErrand ??= beginErrand();
    try {
      await DigitalSigningUtils.faceAuthentication(this.props.nationalCode);
    } catch (error) {
      if (!this.stopListening) return;
      this.endScan();
      this.showError(describeSigningError(error));
    }
  };

  private readonly onActivityResult = (result: CertificateResult): void => {
    this.endScan();
    const { is_authenticated, authenticate_reference_token: token, error_code } = result;
    if (Number(result.resultCode) !== -1) {
      if (error_code !== undefined) this.showError(describeEnrollmentResult(error_code));
    } else if (is_authenticated && token) {
      void this.doLoginWithFaceAuthentication(token);
      if (OtpUtils.activationWithLumoraAuthentication()) {
        // Only spares a second scan later.
        const { LUMORA_AUTHENTICATION_TOKEN } = AppConstants.KEY_STORE_ITEMS;
        KeyStoreUtils.set(LUMORA_AUTHENTICATION_TOKEN, token).catch(() => undefined);
      }
    } else {
      this.navigationPop();
    }
  };

  private readonly doLoginWithFaceAuthentication = async (token: string): Promise<void> => {
    const { nationalCode, fromLoginModal, fromOtpActivation, endsFor, onFaceLoginAuthenticationCompleted } =
      this.props;
    const complete = () => onFaceLoginAuthenticationCompleted(nationalCode, true);
    this.loader.current?.setLoading(true);
    if (fromOtpActivation) {
      // The activation that follows takes the screen over.
      complete();
      return;
    }
    try {
      await Apis.login.signin.loginWithFaceAuthentication({ token });
    } catch (error) {
      this.loader.current?.setLoading(false);
      if (endsFor?.(error)) this.navigationPop();
      else this.showFailure(error, 'exceptions.faceLoginAuthentication');
      return;
    }
    this.loader.current?.setLoading(false);
    this.isProven = true;
    if (fromLoginModal) this.navigationPop(false, false, complete);
    else complete();
  };

  override render(): ReactNode {
    const { fromOtpActivation = false, loginByChannel = false } = this.props;
    const { login } = i18n;
    return (
      <ScreenView
        title={fromOtpActivation ? login.faceAuthenticationTitle : login.signInToAccount}
        footerButtons={[{ text: i18n.general.continue, onPress: () => void this.onContinueButtonPress() }]}
      >
        <PanelContainer hasMargin={false} style={styles.panel}>
          <Animation source={AnimationsLottie.faceScan} style={styles.animation} />
          <CustomText>{login.faceAuthenticationHelpText1}</CustomText>
          {!fromOtpActivation && !loginByChannel && (
            <>
              <CustomText fontWeight="bold" style={styles.heading}>
                {login.faceAuthenticationMainInfo}
              </CustomText>
              <HintRowItem data={login.faceAuthenticationHelpText2} />
            </>
          )}
        </PanelContainer>
        <ScreenLoader ref={this.loader} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { gap: 15 },
  animation: { width: 200, height: 200, alignSelf: 'center' },
  heading: { color: CustomerColors.primaryShade },
}));
