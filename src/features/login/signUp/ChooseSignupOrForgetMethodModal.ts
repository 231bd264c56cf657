import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseComponent, CertificateComponent, openMenu } from '#/kit/ui';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import type { StateInquiryDetails } from '#/models/CustomerState';
import { Icons } from '#/theme/Icons';
import type { ActionListItem } from '#/ui/sheets/ActionList';
import { type ActionType, getSignUpMethods, type SignUpMethod } from '#/utils/login/signUpMethods';
import { getBankName } from '#/utils/banks/bankName';
import { inquireState } from './inquireState';
import { type Channel, noteChoice, openCardForm } from './roads';

interface ChooseSignupOrForgetMethodModalProps {
  readonly actionType: ActionType;
}

const { MOBILE_SERVICES_GPRS } = AppConstants.CHANNEL_NAMES;
const { SIGN_UP, RESET_PASSWORD } = AppConstants.DEFINE_CUSTOMER_STATE;

/** Starts a sign-up or a password reset by the method that the customer chooses. Renders nothing itself. */
export class ChooseSignupOrForgetMethodModal extends BaseComponent<ChooseSignupOrForgetMethodModalProps> {
  private readonly certificate = new CertificateComponent({
    isDefineCustomer: true,
    onCertificateChecked: () => void this.inquireState(),
  });

  showChooseMethodOrNavigate = (): void => {
    const actionList = getSignUpMethods(this.props.actionType).map(this.describe);
    if (actionList.length === 1) actionList[0]?.onPress?.();
    else openMenu(i18n.login2.signUpOrForgetPassUser, actionList);
  };

  private readonly describe = (method: SignUpMethod): ActionListItem => {
    const texts = i18n.login2[this.props.actionType];
    return method === 'card'
      ? {
          text: texts.withNationalCodeAndPan,
          description: texts.withNationalCodeAndPanDescription,
          icon: Icons.identity,
          useArrow: true,
          onPress: this.openCardForm,
        }
      : {
          text: texts.withDigitalSigning,
          description: texts.withDigitalSigningDescription,
          icon: Icons.authentication,
          useArrow: true,
          onPress: this.certificate.checkEnrollment,
        };
  };

  private getChannel(): Channel {
    return { name: MOBILE_SERVICES_GPRS, title: i18n.digitalSigning.channelName.MOBILE_SERVICES_GPRS };
  }

  private readonly openCardForm = (): void => {
    const { actionType: action } = this.props;
    const isSignUp = action === 'signup';
    const channel = this.getChannel();
    const { registerOTPpermission, forgetPasswordOTPpermission } = System.getInstance().mivoServerConfigs;
    openCardForm({
      action,
      channel,
      onlyStaticPin: isSignUp ? registerOTPpermission : forgetPasswordOTPpermission,
      title: `${isSignUp ? i18n.login2.signUp : i18n.login2.forgetPassword} ${channel.title}`,
    });
  };

  private readonly inquireState = async (): Promise<void> => {
    const details = await this.veil(inquireState);
    if (details) this.openSignUp(details);
  };

  private openSignUp(details: StateInquiryDetails): void {
    const isResetPassword = details.state === RESET_PASSWORD;
    if (!isResetPassword && details.state !== SIGN_UP) {
      this.showError(
        i18n.digitalSigning.invalidSignupOrResetPasswordError.replaceAll('%BANK_NAME%', getBankName),
      );
      return;
    }
    const channel = this.getChannel();
    noteChoice(this.props.actionType, channel);
    GeneralUtils.getCurrentScreen()?.navigateTo({
      screenName: ScreensName.defineCustomer.signUpCustomer,
      title: `${isResetPassword ? i18n.login2.resetPassword : i18n.login2.signUp} ${channel.title}`,
      passProps: {
        selectedChannel: MOBILE_SERVICES_GPRS,
        stateInquiryDetailsObject: details,
        isResetPassword,
      },
    });
  }

  override render(): ReactNode {
    return null;
  }
}
