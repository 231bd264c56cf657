import { createRef, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { beginErrand } from '#/app/errands';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, PanelContainer, ScreenLoader, ScreenView } from '#/kit/ui';
import { AppConstants, DigitalSigningUtils, KeyStoreUtils, OtpUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { type CertificateResult, onCertificateResult } from '#/platform/certificates';
import { reachByKeys } from '#/platform/reachByKeys';
import { describeEnrollmentResult, describeSigningError } from '#/security/certificates/SigningError';
import { CustomerColors } from '#/theme/CustomerColors';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { HintRowItem } from '#/ui/basics/HintRowItem';
import { themedStyles } from '#/ui/styles/themedStyles';

interface FaceLoginAuthenticationProps {
  readonly nationalCode: string;
  /** `isFaceLogin` says that the customer has proven by his face who he is. */
  readonly onFaceLoginAuthenticationCompleted: (nationalCode: string, isFaceLogin: true) => void;
  /** Called when the customer leaves the screen without having proven who he is. */
  readonly onGivenUp?: () => void;
  /** True when the login that opened this screen has ended because of this error, and has told the customer. */
  readonly endsFor?: (error: unknown) => boolean;
  /** True when this screen must close before the login goes on, since the login's own screen is beneath it. */
  readonly fromLoginModal?: boolean;
  /** True when the face scan is for activating one-time passwords, and not for a login. */
  readonly fromOtpActivation?: boolean;
  readonly loginByChannel?: boolean;
}

/** The customer proves by his face who he is. */
export class FaceLoginAuthentication extends BaseScreen<FaceLoginAuthenticationProps> {
  private readonly loader = createRef<ScreenLoader>();
  /** Set from the moment when the customer starts the face scan until its result has come. */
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
        // The stored token only saves the customer a second scan, so a failure does no harm.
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
      // Next, one-time passwords are activated, which closes this screen. So the loader stays on.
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
        <ScrollView ref={reachByKeys}>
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
        </ScrollView>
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
