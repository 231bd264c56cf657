import { i18n } from '#/i18n';

/** Nothing for a currency that isn't known, the code itself for one without a name. */
export function currencyName(code?: string): string {
  const names: Readonly<Record<string, string | undefined>> = i18n.currency;
  return code ? (names[code] ?? code) : '';
}
