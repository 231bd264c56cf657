import { createRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen, type Mistake, Order, PageLock, showOutcome } from '#/kit/ui';
import { AppConstants, calculatePasswordStrengthLevel, Services, ValidatorUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import type { BaseScreenProps } from '#/ui/base/BaseScreen';
import { FlagSecureModule } from '#/ui/base/windowGuards';
import { NO_PASSWORDS, type Passwords } from '#/ui/inputs/PasswordFields';
import { renewFingerLogin } from '#/utils/customer/phoneOwner';
import { endSignUp, inDoubt } from '../endSignUp';
import { NewPassword, NewUsername } from '../NewCredentials';
import { modeOf } from '../roads';
import { type RoadProps, tellRefusal } from './road';
import { RoadStep } from './RoadStep';

const REFUSALS = 'exceptions.signup';

interface SignUpAndPasswordProps extends RoadProps {
  /** The bank's rules for passwords; the strength goes from 0 to 10. */
  readonly passwordStrength: { readonly minStrengthLength: number; readonly minLength?: number };
}

interface State {
  readonly username: string;
  readonly passwords: Passwords;
}

/** The customer chooses his password, and a user name if he has none. */
export class SignUpAndPasswordForm extends BaseScreen<SignUpAndPasswordProps, State> {
  override state: State;
  private readonly lock = createRef<PageLock>();

  constructor(props: SignUpAndPasswordProps & BaseScreenProps) {
    super(props);
    this.state = { username: props.road.channelInfo.username ?? '', passwords: NO_PASSWORDS };
  }

  override onShow(): void {
    FlagSecureModule.set();
  }

  /** Keyboards add a space after a name that they have completed. */
  private get username(): string {
    return this.state.username.trim();
  }

  /** Only checks that there is a user name. Its format differs from channel to channel, so the bank checks that. */
  private get lacksName(): boolean {
    return !this.props.road.channelInfo.isPasswordAvailable && !this.username;
  }

  private findMistake(): Mistake | undefined {
    const { newPassword, repNewPassword } = this.state.passwords;
    const { minStrengthLength, minLength = 0 } = this.props.passwordStrength;
    const { login, changeUsernameAndPassword: texts } = i18n.exceptions;
    const field = i18n.login.newPassword;
    if (this.lacksName) return [i18n.validation.fillBlankInputs, i18n.login.username];
    if (newPassword !== repNewPassword) {
      return [login.invalid_repNewPassword_error, repNewPassword ? field : undefined];
    }
    if (!newPassword) return [i18n.validation.fillBlankInputs];
    if (calculatePasswordStrengthLevel(newPassword) < minStrengthLength)
      return [texts.passwordStrengthMismatch, field];
    const isValid = newPassword.length >= minLength && ValidatorUtils.passwordValidator(newPassword);
    return isValid ? undefined : [texts.invalidPassword, field];
  }

  private readonly submit = (): void => {
    Keyboard.dismiss();
    const mistake = this.findMistake();
    if (mistake) this.showMistake(...mistake);
    else void this.lock.current?.carryOut(this.writeOrder);
  };

  private readonly writeOrder = (): Order => {
    const { username } = this;
    const { channelInfo, nationalCode } = this.props.road;
    const { selectedChannel: channelName = '' } = System.getInstance();
    const password = this.state.passwords.newPassword;
    const isReset = channelInfo.isPasswordAvailable === true;
    const command = isReset
      ? Apis.account.resetPassword({ newPassword: password, channelName })
      : Services.create({ username, password, channelName });
    return new Order(command, {
      onDone: () => {
        if (isReset && channelName === AppConstants.CHANNEL_NAMES.MOBILE_SERVICES_GPRS) {
          void renewFingerLogin(password, { username: channelInfo.username, nationalCode });
        }
        endSignUp(true, `${modeOf()} ${i18n.general.signUpSuccess}`);
      },
      refusals: REFUSALS,
      tellRefusal: (error) =>
        tellRefusal(this, error, REFUSALS, (message = i18n.exceptions.general_error) => {
          void showOutcome(false, message);
        }),
      ...inDoubt(),
    });
  };

  override render(): ReactNode {
    const isNumeric = System.getInstance().selectedChannel === AppConstants.CHANNEL_NAMES.TELEPHONE_SERVICES;
    return (
      <>
        <RoadStep
          screen={this}
          step={AppConstants.APP_STEPS.SIGNUP_RESET_PASSWORD.GET_USER_USERNAME_PASSWORD}
          action={i18n.general.confirm}
          onPress={this.submit}
        >
          <NewUsername
            known={this.props.road.channelInfo.username}
            username={this.state.username}
            onChange={(username) => this.setState({ username })}
            isNumeric={isNumeric}
          />
          <NewPassword
            passwords={this.state.passwords}
            onChange={(passwords) => this.setState({ passwords })}
            labels={i18n.login}
            minLength={this.props.passwordStrength.minLength}
            isNumeric={isNumeric}
          />
        </RoadStep>
        <PageLock ref={this.lock} />
      </>
    );
  }
}
