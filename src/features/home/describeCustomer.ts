import { i18n } from '#/i18n';
import { DateUtils } from '#/kit/utils';
import { User } from '#/models/User';

/** Who is logged in, and when he was here before, in lines of a label and its value. */
export function describeCustomer(separator: string): { readonly number: string; readonly lastLogin: string } {
  const { cif = '', lastLoginTime } = User.getInstance();
  const texts = i18n.drawer;
  return {
    number: `${texts.cif}${separator}${cif}`,
    lastLogin: lastLoginTime
      ? texts.lastLogin + separator + DateUtils.toLocaleDate(lastLoginTime, DateUtils.Formats.fullDate4)
      : texts.firstLoginMessage,
  };
}
