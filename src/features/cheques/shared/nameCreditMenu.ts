import { i18n } from '#/i18n';
import { StringUtils } from '#/kit/utils';

/** Inserts the name of the menu entry for credit ratings into a hint. */
export const nameCreditMenu = (hint: string): string =>
  StringUtils.replacePlaceholders(hint, i18n.payCheque.mainMenuItems.ownerStatus.title);
