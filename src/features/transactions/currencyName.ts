import { i18n, textOf } from '#/i18n';

/** Nothing for a currency that isn't known, the code itself for one without a name. */
export function currencyName(code?: string): string {
  return code ? textOf(i18n.currency, code) || code : '';
}
