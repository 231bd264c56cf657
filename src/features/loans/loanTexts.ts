import { StringUtils } from '#/kit/utils';

/** An amount whose currency the bank leaves out is shown without one. */
export function formatSum(amount: string | number | undefined, currency?: string): string {
  if (amount === undefined || amount === '') return '-';
  return currency
    ? StringUtils.formatAmountWithCurrency(amount, currency)
    : StringUtils.localizeNumbers(StringUtils.separateNumberWithCommas(amount));
}
