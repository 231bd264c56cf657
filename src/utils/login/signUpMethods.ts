import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';

/** Creating a new login, or a new password in place of a forgotten one. */
export type ActionType = 'signup' | 'forget';

/** How customers prove who they are without a password. */
export type SignUpMethod = 'card' | 'certificate';

/** The methods that the bank offers for this action. */
export function getSignUpMethods(action: ActionType): SignUpMethod[] {
  const { showSignUp, showResetPassword } = System.getInstance().mivoServerConfigs.digitalSigning;
  const takesCertificate = action === 'signup' ? showSignUp : showResetPassword;
  return takesCertificate ? ['card', 'certificate'] : ['card'];
}

/** Whether customers can create a login, or reset the password, for this app. */
export function hasMobileBankRoad(action: ActionType): boolean {
  const { signUpAvailableChannels, resetPasswordAvailableChannels } = System.getInstance().mivoServerConfigs;
  const channels = action === 'signup' ? signUpAvailableChannels : resetPasswordAvailableChannels;
  return channels.some(({ name }) => name === AppConstants.CHANNEL_NAMES.MOBILE_SERVICES_GPRS);
}
