import type { Fields } from '../fields';
import { binds, get } from './request';

/** The bank's rules for a new password. */
export interface PasswordRules {
  readonly minLength?: number;
  /** How strong the password must be at least, from 0 to 10. */
  readonly minStrengthLength?: number;
}

const newNumber = (params: Fields<'mobileNumber' | 'ticketNumber'>) => ({
  mobileNumber: params.mobileNumber,
  ticket: params.ticketNumber,
});

/** Credentials and mobile number of the customer. */
export const accountServices = {
  create: binds('account/create').fields('username', 'password', 'channelName'),

  passwordStrength: (channelName: string, action: string) =>
    get('account/passwordStrength').send<PasswordRules>({ channelName, action }),

  /** The terms as HTML. */
  agreement: get<string>('account/agreement').empty(),

  changeUsername: binds('account/changeUserName').fields('currentUserName', 'newUserName'),
  changeUserPassword: binds('account/changePassword').fields('currentPassword', 'newPassword'),
  changeUsernameAndPassword: binds('account/changeUsernameAndPassword').record(),
  changeUserSecondPassword: binds('account/changeSecondPassword').fields('currentPassword', 'newPassword'),
  updateMobileNumber: binds('account/updateMobileNumber').from(newNumber),
  updateMobileNumberWithCardAuthentication: binds('account/updateMobileNumberWithCardAuthentication').from(
    newNumber,
  ),
};
