import { AppConstants } from '#/app/AppConstants';
import { User } from '#/models/User';

const { LOGIN_TYPES } = AppConstants;

export interface LoginRequest {
  /** The user name. In a login by card this is the national code, and `password` is the card number. */
  readonly username: string;
  readonly password: string;
  readonly type?: string;
  readonly channelKey?: string;
}

export interface LoginAnswer {
  readonly cif?: string;
  /** The second factors that the bank wants. */
  readonly constraints?: readonly string[];
  readonly mobileNumber?: string;
  readonly nationalCode?: string;
}

/** Builds the body of a login request. Also stores the login type, whether or not the login succeeds. */
export function loginBody({
  username,
  password,
  type = LOGIN_TYPES.USERNAME_PASSWORD,
  channelKey,
}: LoginRequest): object {
  User.getInstance().loginType = type;
  return type === LOGIN_TYPES.PAN_WITH_NATIONAL_CODE
    ? { nationalCode: username, pan: password, type }
    : { username, password, type, channelKey };
}
