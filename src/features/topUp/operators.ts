import type { Operator } from '#/network/services/paymentServices';
import { getCountryCode, toNationalNumber } from '#/utils/text/nationalNumber';

/** What a typed beginning tells: nothing yet, that no network has it, or whose it is and how much is missing. */
type Recognition =
  | { readonly is: 'open' }
  | { readonly is: 'unknown' }
  | { readonly is: 'known'; readonly operator: Operator; readonly missing: number };

/** After the prefix; the country's numbers all have as many. */
const SUBSCRIBER_DIGITS = 7;

export function recognise(number: string, operators: readonly Operator[]): Recognition {
  const countryCode = getCountryCode();
  if (`+${countryCode}`.startsWith(number) || `00${countryCode}`.startsWith(number)) return { is: 'open' };
  const national = toNationalNumber(number, countryCode);
  const prefixes = operators.flatMap((operator) => operator.prefixes.map((prefix) => ({ operator, prefix })));
  const [best] = prefixes
    .filter(({ prefix }) => national.startsWith(prefix))
    .sort((one, other) => other.prefix.length - one.prefix.length);
  if (best) {
    const missing = best.prefix.length + SUBSCRIBER_DIGITS - national.length;
    return { is: 'known', operator: best.operator, missing };
  }
  return { is: prefixes.some(({ prefix }) => prefix.startsWith(national)) ? 'open' : 'unknown' };
}
