import { AppConstants } from '#/app/AppConstants';
import { session } from '#/network/session';
import { SessionModel } from './SessionModel';

export const { LOGIN_TYPES: LoginType } = AppConstants;

export const TWO_PHASE_LOGIN_TYPE = { TICKET: 'ticket', LUMORA: 'lumora', NONE: 'none' } as const;

/** The customer who is logged in, as the bank describes him. What belongs to his session is read from there. */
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
  /** Time of the login before this one. */
  lastLoginTime?: number;
  /** Of the last call, whoever made it: it says nothing of the session. */
  loginType?: string;
  hasSeenUpdate = false;
  twoPhaseLoginType?: (typeof TWO_PHASE_LOGIN_TYPE)[keyof typeof TWO_PHASE_LOGIN_TYPE];

  /** Customer number. Half a login has one too, and one that has expired. */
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

  /** For a company, people have to act. */
  get isCompany(): boolean {
    return this.gender === 'LEGAL';
  }
}
