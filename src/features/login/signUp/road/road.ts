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

/** What is known so far about the customer who signs up or resets his password. */
export interface Road {
  readonly nationalCode: string;
  readonly panNumber: string;
  readonly userMobileNumber: string;
  readonly channelInfo: ChannelInfo;
  readonly ticketType: 'SIGNUP' | 'RESET_STATIC_PASSWORD';
  /** Whether the card's second PIN may come by SMS. The name is the bank's own, and says the opposite. */
  readonly onlyStaticPin?: boolean;
}

/** Properties that each step of a sign-up or password reset passes to the next. */
export interface RoadProps {
  readonly road: Road;
}

/** True for a sign-up, false for a password reset. */
export const isSignUp = (): boolean => System.getInstance().mobileBankSignupOrResetPass === 'signup';

export function openStep(screen: BaseScreen, step: ScreenChoice): void {
  const title = `${modeOf()} ${System.getInstance().selectedChannelTitle}`;
  screen.navigateTo({ ...step, title });
}

/**
 * Tells the bank what the code is for that it sends by SMS. `source` is always the mobile bank, whichever channel the
 * login is for.
 */
export const serviceInfoOf = ({ ticketType: type }: Road) => ({
  source: { type: 'CHANNEL', value: MOBILE_SERVICES_GPRS },
  type,
});

export const sendTicket = (road: Road) =>
  Services.generateCheckedTicket({ serviceInfo: serviceInfoOf(road) });

/** Tells the customer why the bank refused. If it no longer knows who he is, he returns to the first step. */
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
