import { Bank } from '#/app/Bank';
import { i18n, textOf } from '#/i18n';

/** The name of the bank for which this app was built. */
export const getBankName = (): string => textOf(i18n.banks, Bank.getInstance().bankId);

/** The heading of receipts and other texts that customers share. */
export const getBankTitle = (): string => `${i18n.transfer.bank} ${getBankName()}`;
