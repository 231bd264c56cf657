import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n, textOf } from '#/i18n';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import type { ActionType } from '#/utils/login/signUpMethods';

const { MOBILE_SERVICES_GPRS } = AppConstants.CHANNEL_NAMES;
const { personalIdAndCardNumberForm, chooseSignUpMethod, chooseResetPasswordMethod, chooseChannel } =
  ScreensName.signupAndForgetPassword;

/** This app, the internet bank or the telephone: each has logins of its own. */
export interface Channel {
  readonly name: string;
  readonly title: string;
}

export function nameChannel(channel: string): string {
  return textOf(i18n.digitalSigning.channelName, channel);
}

interface RoadStart {
  readonly action: ActionType;
  readonly channel: Channel;
  /** Whether the card's second PIN may come by SMS; see `Road`. */
  readonly onlyStaticPin?: boolean;
  readonly title?: string;
}

/** The title for a sign-up or a password reset, by default for the one that is under way. */
export const modeOf = (action = System.getInstance().mobileBankSignupOrResetPass): string =>
  action === 'signup' ? i18n.login.signUp : i18n.login.forgetPassword;

/** Keeps for the next screens whether the customer signs up or has forgotten his password. */
export function noteChoice(action: ActionType, channel: Channel): void {
  const system = System.getInstance();
  system.mobileBankSignupOrResetPass = action;
  system.selectedChannel = channel.name;
  system.selectedChannelTitle = channel.title;
}

/** Opens the sign-up or password reset by national code and card number. */
export function openCardForm({ action, channel, onlyStaticPin, title }: RoadStart): void {
  noteChoice(action, channel);
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: personalIdAndCardNumberForm,
    title: title ?? `${modeOf(action)} ${channel.title}`,
    passProps: { onlyStaticPin },
  });
}

/** Lets the customer choose how he proves who he is, for apps that accept more than a card. */
export function openMethods(start: RoadStart): void {
  const { action, channel, onlyStaticPin } = start;
  const screenName = action === 'signup' ? chooseSignUpMethod : chooseResetPasswordMethod;
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName,
    title: `${modeOf(action)} ${channel.title}`,
    passProps: {
      SELECTED_CHANNEL: channel.name,
      SELECTED_CHANNEL_TITLE: channel.title,
      onlyStaticPin,
    },
  });
}

/** Starts a sign-up or a password reset for the mobile bank in templates V1 and V2. */
export function openMobileBankRoad(action: ActionType): void {
  const { registerOTPpermission, forgetPasswordOTPpermission, digitalSigning } =
    System.getInstance().mivoServerConfigs;
  const open = digitalSigning.showResetPassword ? openMethods : openCardForm;
  open({
    action,
    channel: { name: MOBILE_SERVICES_GPRS, title: i18n.login.submitOrForgetPassword },
    onlyStaticPin: action === 'signup' ? registerOTPpermission : forgetPasswordOTPpermission,
  });
}

/** Whether the bank also offers logins for the internet bank or the telephone bank. */
export const hasOtherChannels = (): boolean =>
  System.getInstance().mivoServerConfigs.signUpAvailableChannels.some(
    ({ name }) => name !== MOBILE_SERVICES_GPRS,
  );

export function openOtherChannels(): void {
  const system = System.getInstance();
  system.mobileBankSignupOrResetPass = 'signup';
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: chooseChannel,
    title: i18n.login.otherChannelsSignUpForgetPassText,
    passProps: { onlyStaticPin: system.mivoServerConfigs.registerOTPpermission },
  });
}
