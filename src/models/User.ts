import { SessionModel } from './SessionModel';

export const LoginType = {
  USERNAME_PASSWORD: 'usernamePassword',
  PAN_WITH_NATIONAL_CODE: 'panWithNationalCode',
  OTP: 'otp',
  STATIC_MOBILE_USER_AUTHENTICATION: 'staticMobileUserAuthentication',
} as const;

export const TWO_PHASE_LOGIN_TYPE = { TICKET: 'ticket', LUMORA: 'lumora', NONE: 'none' } as const;

/** The customer who is logged in, and his session. */
export class User extends SessionModel {
  username?: string;
  /** Customer number: who has one is logged in. */
  cif?: string;
  firstName?: string;
  lastName?: string;
  latinName?: string;
  latinLastName?: string;
  fatherName?: string;
  fatherLatinName?: string;
  fullName?: string;
  gender?: 'MALE' | 'FEMALE' | 'LEGAL';
  email?: string;
  address?: string;
  mobileNumber?: string;
  phoneNumber?: string;
  nationalCode?: string;
  shahabCode?: string;
  forceChangePasswordInFirstLogin?: boolean;
  forceChangeUsernameInFirstLogin?: boolean;
  remainingDayToExpirePassword?: number;
  remainingDayToAlertExpirePassword?: number;
  /** Time of the login before this one. */
  lastLoginTime?: number;
  /** The session's cookie. */
  authKey?: string;
  channelKey?: string;
  loginType?: string;
  hasSeenUpdate = false;
  twoPhaseLoginType?: (typeof TWO_PHASE_LOGIN_TYPE)[keyof typeof TWO_PHASE_LOGIN_TYPE];

  /** For a company, people have to act. */
  get isCompany(): boolean {
    return this.gender === 'LEGAL';
  }
}
