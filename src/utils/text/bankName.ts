import { Bank } from '#/app/Bank';
import { i18n, textOf } from '#/i18n';

/** Of the bank for which this app was built. */
export const getBankName = (): string => textOf(i18n.banks, Bank.getInstance().bankId);

/** At the head of what customers hand on. */
export const getBankTitle = (): string => `${i18n.transfer.bank} ${getBankName()}`;
