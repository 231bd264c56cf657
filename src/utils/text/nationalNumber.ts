import { System } from '#/app/System';

/** The country's calling code without what stands before it: "98" for "+98" and "0098". */
export const getCountryCode = (): string =>
  (System.getInstance().mivoServerConfigs.countryCode ?? '').replace(/^\+/, '').replace(/^00/, '');

/** Behind the code of the country. */
const OWN_DIGITS = 10;

/** A number that begins with the country's code, as people dial it at home; others stay as they are. */
export function toNationalNumber(number: string, countryCode = getCountryCode()): string {
  const forms = [`+${countryCode}`, `00${countryCode}`];
  // Banks and address books also write the code alone.
  if (number.length === countryCode.length + OWN_DIGITS) forms.push(countryCode);
  const start = forms.find((form) => number.startsWith(form));
  if (!countryCode || start === undefined) return number;
  return `0${number.slice(start.length).replace(/^0/, '')}`;
}
