import { i18n } from '#/i18n';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { CategoryTransaction } from '#/network/services/reportServices';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { currencyName } from '../currencyName';

/** In the order of the bank's numbers, which begin with 1. */
// prettier-ignore
const CATEGORIES = [
  'agriculture', 'veterinary', 'structural', 'transportation', 'medical', 'artistic', 'sports', 'tourist',
  'religious', 'governmental', 'training', 'official', 'computerize', 'cleaning', 'repairing', 'cloth',
  'financial', 'jewelry', 'domestic', 'nutrition', 'car', 'other', 'expense', 'income',
] as const;

const OTHER = '22';

export function iconOf(categoryId: string | number): string | undefined {
  const name = CATEGORIES[Number(categoryId) - 1];
  return name && Icons.categories[name];
}

/** For others to read, so always by the calendar of the country. */
export const dayOf = ({ date }: CategoryTransaction): string =>
  DateUtils.toJalaliDate(date, DateUtils.Formats.fullDate2);

export const amountWithCurrency = (amount: number, currency?: string): string =>
  `${StringUtils.separateNumberWithCommas(amount)} ${currencyName(currency)}`;

const tidy = (text: string): string => text.replace(/ {2,}/g, ' ').trim();

/** What the money was for: the category is named where it doesn't stand beside the text anyway. */
export function purposeOf(
  { categorySubGroup: group, transferAmount }: CategoryTransaction,
  category = '',
): string {
  const texts = i18n.pfm.transactions;
  const isOut = transferAmount < 0;
  if (group.parentId === OTHER) return tidy(isOut ? texts.otherBuys : texts.otherIncome);
  // What is in no group of its own is called as its category.
  if (group.title === category) return tidy(`${texts.for}${category}`);
  return tidy(`${texts.for}${category} ${isOut ? texts.buy : ''}${group.title}`);
}

/** A transaction as a message to somebody else. */
export function generateTextMessage(transaction: CategoryTransaction, currency?: string): string {
  const { categorySubGroup: group, transferAmount, balance, referenceNumber } = transaction;
  const texts = i18n.pfm.transactions;
  const { settlement, withdrawal } = i18n.accountInfoScreen;
  const direction = transferAmount > 0 ? settlement : withdrawal;
  const amount = Constants.LTR_CHAR + amountWithCurrency(transferAmount, currency);
  const lines = [
    direction,
    `${texts.atTime}${dayOf(transaction)} ${purposeOf(transaction, group.parentTitle)} ${texts.amount}${amount}`,
    `${texts.referenceCode}${referenceNumber}${texts.is}`,
    `${texts.balanceIs}${direction} ${amountWithCurrency(balance, currency)}${texts.is}`,
  ];
  return StringUtils.localizeNumbers(lines.map((line) => `${tidy(line)}\n`).join(''));
}
