import { AppConstants } from '#/app/AppConstants';
import { User } from '#/models/User';

const { LOGIN_TYPES } = AppConstants;

export interface LoginRequest {
  /** The national code and the card number when the type says so. */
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

/** Notes the kind of login that is tried, whatever becomes of it, and builds its request. */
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
