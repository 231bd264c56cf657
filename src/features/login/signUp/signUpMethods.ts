import { System } from '#/app/System';
import { AppConstants } from '#/kit/utils';

export const ACTION_TYPE = { signup: 'signup', forget: 'forget' } as const;
export type ActionType = keyof typeof ACTION_TYPE;

/** How customers prove who they are without a password. */
export type SignUpMethod = 'card' | 'certificate';

/** The ways that the bank offers. */
export function getSignUpMethods(actionType: ActionType): SignUpMethod[] {
  const { digitalSigning } = System.getInstance().mivoServerConfigs;
  const takesCertificate =
    actionType === ACTION_TYPE.signup ? digitalSigning.showSignUp : digitalSigning.showResetPassword;
  return takesCertificate ? ['card', 'certificate'] : ['card'];
}

export const canResetPassword = (): boolean =>
  System.getInstance().mivoServerConfigs.resetPasswordAvailableChannels.some(
    ({ name }) => name === AppConstants.CHANNEL_NAMES.MOBILE_SERVICES_GPRS,
  );
