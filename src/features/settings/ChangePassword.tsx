import type { ReactNode } from 'react';
import { AppConfig } from '#/app/AppConfig';
import { i18n } from '#/i18n';
import {
  Animation,
  CustomText,
  FormScroll,
  type Mistake,
  PageLock,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { AppConstants, ValidatorUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';
import { renewFingerLogin } from '#/utils/customer/phoneOwner';
import { PasswordHints } from '#/ui/basics/FormHints';
import { PasswordChangeScreen } from './PasswordChangeScreen';
import { PasswordFields } from '#/ui/inputs/PasswordFields';

const QUESTION = { channelName: AppConstants.CHANNEL_NAMES.MOBILE_SERVICES_GPRS, action: 'CHANGE' };

const getRules = () => AppConfig.getInstance().usernameAndPasswordConstraints;

/** Changes the login password. */
export class ChangePassword extends PasswordChangeScreen {
  /** True if the bank accepts no new passwords at the moment. */
  private error = false;

  override componentDidMount(): void {
    void this.getPasswordStrength();
  }

  private readonly getPasswordStrength = async (): Promise<void> => {
    const answer = await this.veil(() => Apis.account.passwordStrength(QUESTION));
    if (!answer) return;
    const { minStrengthLength = null, minLength } = answer.data;
    this.error = minStrengthLength === null;
    if (!this.error && minLength) getRules().passwordMinLength = minLength;
    this.forceUpdate();
  };

  private findMistake(): Mistake | undefined {
    const { oldPassword, newPassword, repNewPassword } = this.state.passwords;
    const { login, changeUsernameAndPassword: texts } = i18n.exceptions;
    const { newPassword: field } = this.getLabels();
    if (this.isIncomplete()) return [i18n.validation.fillBlankInputs];
    if (newPassword === oldPassword) return [texts.passwordAreSame, field];
    if (newPassword !== repNewPassword) return [login.invalid_repNewPassword_error, field];
    const isValid =
      newPassword.length >= getRules().passwordMinLength && ValidatorUtils.passwordValidator(newPassword);
    return isValid ? undefined : [texts.invalidPassword, field];
  }

  private readonly changeUserPassword = (): Promise<void> =>
    this.submit(
      this.findMistake(),
      (request) => Apis.account.changeUserPassword(request),
      (newPassword) => renewFingerLogin(newPassword),
    );

  private renderForm(): ReactNode {
    return (
      <>
        <CustomText>{i18n.login.enterChangePassInfo}</CustomText>
        <PasswordHints />
        <PasswordFields
          passwords={this.state.passwords}
          onChange={this.type}
          labels={this.getLabels()}
          withPasswordStrengthBar
        />
      </>
    );
  }

  private renderUnavailable(): ReactNode {
    return (
      <>
        <Animation source={AnimationsLottie.error} loop={false} style={styles.animation} />
        <CustomText style={styles.centered}>{i18n.exceptions.incomplete_request_error}</CustomText>
      </>
    );
  }

  override render(): ReactNode {
    const press = () => void this.changeUserPassword();
    return (
      <ScreenView footerButtons={[{ text: i18n.login.changePassword, onPress: press }]}>
        <FormScroll showsVerticalScrollIndicator={false}>
          <PanelContainer hasMargin={false} style={styles.panel}>
            {this.error ? this.renderUnavailable() : this.renderForm()}
          </PanelContainer>
        </FormScroll>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { gap: 15 },
  centered: { textAlign: 'center' },
  animation: { width: 100, height: 100, alignSelf: 'center' },
}));
