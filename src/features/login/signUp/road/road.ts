import type { TextGroup } from '#/i18n';
import type { ScreenChoice } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import type { BaseScreen } from '#/kit/ui';
import { AppConstants, ExceptionMessageResolver, Services } from '#/kit/utils';
import { sendBack } from '../../proof/sendBack';
import { modeOf } from '../roads';

const { MOBILE_SERVICES_GPRS } = AppConstants.CHANNEL_NAMES;

/** What the bank knows of the customer's login on the chosen channel. */
export interface ChannelInfo {
  readonly isPasswordAvailable?: boolean;
  readonly username?: string;
}

/** What the bank and the customer have said so far. */
export interface Road {
  readonly nationalCode: string;
  readonly panNumber: string;
  readonly userMobileNumber: string;
  readonly channelInfo: ChannelInfo;
  readonly ticketType: 'SIGNUP' | 'RESET_STATIC_PASSWORD';
  /** True lets the card's second PIN come by SMS; the bank's own name for it says the opposite. */
  readonly onlyStaticPin?: boolean;
}

/** What each step hands on to the next. */
export interface RoadProps {
  readonly road: Road;
}

/** Otherwise a forgotten password is replaced. */
export const isSignUp = (): boolean => System.getInstance().mobileBankSignupOrResetPass === 'signup';

export function openStep(screen: BaseScreen, step: ScreenChoice): void {
  const title = `${modeOf()} ${System.getInstance().selectedChannelTitle}`;
  screen.navigateTo({ ...step, title });
}

/** Whichever channel the login is for: the code belongs to this one. */
export const serviceInfoOf = ({ ticketType: type }: Road) => ({
  source: { type: 'CHANNEL', value: MOBILE_SERVICES_GPRS },
  type,
});

export const sendTicket = (road: Road) =>
  Services.generateCheckedTicket({ serviceInfo: serviceInfoOf(road) });

/** Says why the bank didn't do it. When it has forgotten the customer, he proves once more who he is. */
export function tellRefusal(
  screen: BaseScreen,
  error: unknown,
  section?: TextGroup,
  tell = (message?: string): void => screen.showError(message),
): void {
  const { personalIdAndCardNumberForm } = ScreensName.signupAndForgetPassword;
  if (!sendBack(screen, error, personalIdAndCardNumberForm)) {
    tell(ExceptionMessageResolver.getMessage(error, section));
  }
}
