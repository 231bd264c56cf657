import { Bank } from '#/app/Bank';
import { i18n, textOf } from '#/i18n';

/** What the bank calls its generator of one-time passwords. */
export const getGeneratorName = (): string => textOf(i18n.otpNames, Bank.getInstance().bankId);
