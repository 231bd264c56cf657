import { i18n } from '#/i18n';
import { DateUtils } from '#/kit/utils';
import { User } from '#/models/User';

/** The customer's number and the time of his last login, each as a text with its label. */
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
