import { System } from '#/app/System';

/** The country's calling code without its prefix: "98" for "+98" and "0098". */
export const getCountryCode = (): string =>
  (System.getInstance().mivoServerConfigs.countryCode ?? '').replace(/^\+/, '').replace(/^00/, '');

/** How many digits a phone number has after the country code. */
const OWN_DIGITS = 10;

/**
 * Turns a number that begins with the country code into the form that people dial within the country. Numbers without
 * that code stay as they are.
 */
export function toNationalNumber(number: string, countryCode = getCountryCode()): string {
  const forms = [`+${countryCode}`, `00${countryCode}`];
  // Banks and address books also write the country code without "+" or "00".
  if (number.length === countryCode.length + OWN_DIGITS) forms.push(countryCode);
  const start = forms.find((form) => number.startsWith(form));
  if (!countryCode || start === undefined) return number;
  return `0${number.slice(start.length).replace(/^0/, '')}`;
}
