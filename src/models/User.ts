import { AppConstants } from '#/app/AppConstants';
import { session } from '#/network/session';
import { SessionModel } from './SessionModel';

export const { LOGIN_TYPES: LoginType } = AppConstants;

export const TWO_PHASE_LOGIN_TYPE = { TICKET: 'ticket', LUMORA: 'lumora', NONE: 'none' } as const;

/**
 * The customer who is logged in, as the bank describes him. Fields that belong to the session are read from `session`.
 */
export class User extends SessionModel {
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
  /** Time of the previous login. */
  lastLoginTime?: number;
  /**
   * The type of the last login request, also if it has failed. So it doesn't tell how the customer is logged in now.
   */
  loginType?: string;
  hasSeenUpdate = false;
  twoPhaseLoginType?: (typeof TWO_PHASE_LOGIN_TYPE)[keyof typeof TWO_PHASE_LOGIN_TYPE];

  /** Customer number. Also set while a login waits for its second factor, and after the session has expired. */
  get cif(): string | undefined {
    return session.cif;
  }

  get username(): string | undefined {
    return session.way?.username;
  }

  get channelKey(): string | undefined {
    return session.way?.channelKey;
  }

  /** The session's cookie. */
  get authKey(): string | undefined {
    return session.cookie;
  }

  /** Companies can't act themselves: people sign for them. */
  get isCompany(): boolean {
    return this.gender === 'LEGAL';
  }
}
