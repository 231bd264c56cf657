import { i18n, textOf } from '#/i18n';
import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { Constants } from '#/theme/Constants';
import { separateNumberWithCommas } from '#/utils/text/amounts';
import { formatCardNumber } from '#/utils/text/identityNumbers';

/** A card or a deposit, as its list holds it. */
export type Account = CardRecord | DepositRecord;

export const isCard = (account?: Account): account is CardRecord =>
  Boolean((account as Partial<CardRecord> | undefined)?.pan);

/** What a record is known by. */
export const numberOf = (account?: Account): string | undefined =>
  isCard(account) ? account.pan : account?.depositNumber;

export const shownNumberOf = (account?: Account): string =>
  isCard(account) ? formatCardNumber(account.pan) : (account?.depositNumber ?? '');

export const kindOf = (account?: Account): string =>
  isCard(account) ? textOf(i18n.cardType, account.type) : textOf(i18n.depositGroupTypes, account?.groupType);

export const currencyOf = ({ balanceCurrency = '' }: Account): string =>
  textOf(i18n.currency, balanceCurrency) || balanceCurrency;

/** Among Persian words a minus sign would stand behind its number. */
export const shownAmount = (amount: string | number): string =>
  separateNumberWithCommas(amount).replace(/^-/, `${Constants.LTR_CHAR}-`);

/** An unknown balance is empty; nothing left is a balance too. */
export const hasBalance = (account?: Account): account is Account & { balance: string | number } =>
  account?.balance !== undefined && account.balance !== null && account.balance !== '';
