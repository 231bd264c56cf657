import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n, textOf } from '#/i18n';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import type { ActionType } from '#/utils/customer/signUpMethods';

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
  /** Lets the card's second PIN come by SMS; see `Road`. */
  readonly onlyStaticPin?: boolean;
  readonly title?: string;
}

/** The road in the customer's words; the one that he is on, unless another is named. */
export const modeOf = (action = System.getInstance().mobileBankSignupOrResetPass): string =>
  action === 'signup' ? i18n.login.signUp : i18n.login.forgetPassword;

/** Keeps for the next screens whether the customer signs up or has forgotten his password. */
export function noteChoice(action: ActionType, channel: Channel): void {
  const system = System.getInstance();
  system.mobileBankSignupOrResetPass = action;
  system.selectedChannel = channel.name;
  system.selectedChannelTitle = channel.title;
}

/** To the proof by national code and card. */
export function openCardForm({ action, channel, onlyStaticPin, title }: RoadStart): void {
  noteChoice(action, channel);
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: personalIdAndCardNumberForm,
    title: title ?? `${modeOf(action)} ${channel.title}`,
    passProps: { onlyStaticPin },
  });
}

/** Lets the customer choose how he proves who he is, where this app knows another way than by card. */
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

/** Where customers of the bank begin who want a login, or a new password, in templates V1 and V2. */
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

/** A login for the internet bank, or for the telephone. */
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
