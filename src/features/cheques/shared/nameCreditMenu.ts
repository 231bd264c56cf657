import { i18n } from '#/i18n';
import { StringUtils } from '#/kit/utils';

/** Fills into a hint the name of the menu's entry that shows an issuer's credit. */
export const nameCreditMenu = (hint: string): string =>
  StringUtils.replacePlaceholders(hint, i18n.payCheque.mainMenuItems.ownerStatus.title);
