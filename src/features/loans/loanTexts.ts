import { StringUtils } from '#/kit/utils';

/** Without a currency the number stands alone: it may be any. */
export function formatSum(amount: string | number | undefined, currency?: string): string {
  if (amount === undefined || amount === '') return '-';
  return currency
    ? StringUtils.formatAmountWithCurrency(amount, currency)
    : StringUtils.localizeNumbers(StringUtils.separateNumberWithCommas(amount));
}
