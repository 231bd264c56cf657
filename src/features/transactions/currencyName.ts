import { i18n, textOf } from '#/i18n';

/** The currency's name, or its code if the app has no name for it. Empty without a code. */
export function currencyName(code?: string): string {
  return code ? textOf(i18n.currency, code) || code : '';
}
