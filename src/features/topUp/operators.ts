import type { Operator } from '#/network/services/paymentServices';
import { getCountryCode, toNationalNumber } from '#/utils/text/nationalNumber';

/**
 * What the typed digits of a phone number tell: nothing yet ("open"), that no mobile network has such numbers
 * ("unknown"), or the network and how many digits are missing ("known").
 */
type Recognition =
  | { readonly is: 'open' }
  | { readonly is: 'unknown' }
  | { readonly is: 'known'; readonly operator: Operator; readonly missing: number };

/** The number of digits after the prefix, the same for all mobile numbers in the country. */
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
