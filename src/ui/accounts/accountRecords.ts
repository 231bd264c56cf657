import { i18n } from '#/i18n';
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

export function kindOf(account?: Account): string | undefined {
  const names: Readonly<Record<string, string | undefined>> = isCard(account)
    ? i18n.cardType
    : i18n.depositGroupTypes;
  const kind = isCard(account) ? account.type : account?.groupType;
  return names[kind ?? ''];
}

export const currencyOf = ({ balanceCurrency = '' }: Account): string =>
  (i18n.currency as Readonly<Record<string, string | undefined>>)[balanceCurrency] ?? balanceCurrency;

/** Among Persian words a minus sign would stand behind its number. */
export const shownAmount = (amount: string | number): string =>
  separateNumberWithCommas(amount).replace(/^-/, `${Constants.LTR_CHAR}-`);

/** An unknown balance is empty; nothing left is a balance too. */
export const hasBalance = (account?: Account): account is Account & { balance: string | number } =>
  account?.balance !== undefined && account.balance !== null && account.balance !== '';
