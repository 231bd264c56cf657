import { createRef, type ReactNode } from 'react';
import { Image, ScrollView } from 'react-native';
import type { ScreenOpening } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CertificateComponent, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { AppConstants, DigitalSigningUtils } from '#/kit/utils';
import { blockerErrors, RequestState, State, type StateInquiryDetails } from '#/models/CustomerState';
import { SignServiceNames } from '#/security/certificates/SignServiceNames';
import { Images } from '#/theme/Images';
import { HintList } from '#/ui/basics/HintRowItem';
import { themedStyles } from '#/ui/styles/themedStyles';
import { inquireState } from './inquireState';

const { MOBILE_SERVICES_GPRS } = AppConstants.CHANNEL_NAMES;
const screens = ScreensName.defineCustomer;
/** Wait for the opening animation before checking the certificate, in milliseconds. */
const CHECK_AFTER = 250;

/** Whether becoming a customer has failed for a reason that only a branch can solve. */
const createCustomerHasException = ({ requestState, state, error = '' }: StateInquiryDetails): boolean =>
  requestState === RequestState.FAILED &&
  (state === State.INAUGURATE_DEPOSIT || state === State.CREATE_CUSTOMER) &&
  Object.hasOwn(blockerErrors, error);

/** The next screen for somebody whom the bank has found in this state. */
export function findNextScreen(details: StateInquiryDetails): ScreenOpening {
  const passProps = { stateInquiryDetailsObject: details };
  const { inaugurateDeposit, channelName } = i18n.digitalSigning;
  if (createCustomerHasException(details)) {
    return { screenName: screens.userEnrollmentDetails, title: inaugurateDeposit, passProps };
  }
  const isResetPassword = details.state === State.RESET_PASSWORD;
  if (isResetPassword || details.state === State.SIGN_UP) {
    const action = isResetPassword ? i18n.login.changePassword : i18n.login.signUp;
    return {
      screenName: screens.signUpCustomer,
      title: `${action} ${channelName.MOBILE_SERVICES_GPRS}`,
      passProps: {
        ...passProps,
        isResetPassword,
        selectedChannel: MOBILE_SERVICES_GPRS,
        userFirstTimeSignUpOrResetPassword: true,
      },
    };
  }
  return details.state === State.INAUGURATE_DEPOSIT
    ? { screenName: screens.inaugurateDeposit, title: inaugurateDeposit, passProps }
    : { screenName: screens.defineCustomerInformation, passProps };
}

/** The first screen for becoming a customer without a visit to a branch. */
export class DefineCustomerScreen extends BaseScreen<object, { readonly isEnrolled: boolean }> {
  override state = { isEnrolled: false };
  private readonly certificate = createRef<CertificateComponent>();
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.timer = setTimeout(this.checkEnrollment, CHECK_AFTER);
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  private readonly checkEnrollment = (): void =>
    void DigitalSigningUtils.checkDigitalSigningCertificate({
      serviceName: SignServiceNames.defineDigitalCustomer,
      handleEnrollModal: false,
      onExist: () => this.setState({ isEnrolled: true }),
    });

  private readonly onCertificateChecked = async (): Promise<void> => {
    const details = await this.veil(inquireState);
    if (details) this.navigateTo(findNextScreen(details));
  };

  override render(): ReactNode {
    const { isEnrolled } = this.state;
    const { introText, customerAgeLimitException, introDescription, introNationalCard, introMobile } =
      i18n.digitalSigning.inaugurateDepositIntro;
    return (
      <ScreenView
        footerButtons={[
          {
            text: isEnrolled ? i18n.general.continue : i18n.general.start,
            onPress: () => this.certificate.current?.checkEnrollment(),
          },
        ]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <Image source={Images.signup.define_customer_intro} style={styles.picture} resizeMode="contain" />
          <CustomText kind="heading" fontWeight="bold" style={styles.title}>
            {introText}
          </CustomText>
          <PanelContainer hasMargin={false} panelType="info">
            <CustomText>{customerAgeLimitException}</CustomText>
          </PanelContainer>
          {!isEnrolled && (
            <PanelContainer hasMargin={false}>
              <CustomText fontWeight="bold" style={styles.heading}>
                {introDescription}
              </CustomText>
              <HintList hints={[introNationalCard, introMobile]} />
            </PanelContainer>
          )}
        </ScrollView>
        <CertificateComponent
          ref={this.certificate}
          isDefineCustomer
          onCertificateChecked={() => void this.onCertificateChecked()}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { gap: 15, paddingVertical: 15 },
  picture: { height: 120, width: '100%' },
  title: { textAlign: 'center' },
  heading: { marginBottom: 10 },
}));
