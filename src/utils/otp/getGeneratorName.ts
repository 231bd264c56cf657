import { Bank } from '#/app/Bank';
import { i18n, textOf } from '#/i18n';

/** The bank's name for its generator of one-time passwords. */
export const getGeneratorName = (): string => textOf(i18n.otpNames, Bank.getInstance().bankId);
