import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { AppConstants, Services } from '#/kit/utils';
import { CardFields } from '../../proof/CardFields';
import { isSignUp, openStep, type RoadProps, tellRefusal } from './road';
import { RoadStep } from './RoadStep';

const { OTP, APP_STEPS } = AppConstants;

/** The customer proves that he holds the card. */
export class ValidateCardForm extends BaseScreen<RoadProps> {
  private readonly fields = createRef<CardFields>();

  private readonly submit = async (): Promise<void> => {
    const showCard = this.fields.current?.prepareProof();
    if (!showCard) return;
    await this.veil(
      () => showCard().then(() => this.openLastStep()),
      (error) => tellRefusal(this, error),
    );
  };

  private async openLastStep(): Promise<void> {
    const channel = System.getInstance().selectedChannel ?? '';
    const { data } = await Services.passwordStrength(channel, isSignUp() ? 'CREATE' : 'RESET');
    const { minStrengthLength = null, minLength } = data;
    if (minStrengthLength === null) {
      this.showError(i18n.exceptions.incomplete_request_error);
      return;
    }
    const { signUpAndPasswordForm } = ScreensName.signupAndForgetPassword;
    openStep(this, {
      screenName: signUpAndPasswordForm,
      passProps: { road: this.props.road, passwordStrength: { minStrengthLength, minLength } },
    });
  }

  override render(): ReactNode {
    const { panNumber, onlyStaticPin = false } = this.props.road;
    return (
      <RoadStep
        screen={this}
        step={APP_STEPS.SIGNUP_RESET_PASSWORD.GET_USER_CARD_INFORMATION}
        action={i18n.general.continue}
        onPress={() => void this.submit()}
      >
        <CardFields
          ref={this.fields}
          pan={panNumber}
          onlyStaticPin={!onlyStaticPin}
          isDynamicPinEnabled
          smsInputIsReadonly
          otpDetailType={OTP.NON_FINANCIAL_TYPES.PASSWORD_CONFIRM_REQUEST}
        />
      </RoadStep>
    );
  }
}
