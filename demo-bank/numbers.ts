/** Prefixes of the bank for which the demo edition is made. */
export const CARD_PREFIX = '990001';
export const IBAN_CODE = '990';

/** Card number: prefix, branch and serial digits, and the check digit of Luhn. */
export function cardNumber(nineDigits: string): string {
  const body = CARD_PREFIX + nineDigits;
  const sum = [...body].reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 === 0 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return `${body}${(10 - (sum % 10)) % 10}`;
}

/** IBAN of a deposit: bank code, a zero, the deposit's digits, and the check digits of ISO 13616. */
export function ibanOf(depositNumber: string): string {
  const account = `${IBAN_CODE}0${depositNumber.replaceAll('-', '').padStart(18, '0')}`;
  // "IR00" behind the account, letters as numbers: I is 18, R is 27.
  const remainder = BigInt(`${account}182700`) % 97n;
  return `IR${String(98n - remainder).padStart(2, '0')}${account}`;
}

export function nationalCode(nineDigits: string): string {
  const remainder = [...nineDigits].reduce((sum, digit, index) => sum + Number(digit) * (10 - index), 0) % 11;
  return `${nineDigits}${remainder < 2 ? remainder : 11 - remainder}`;
}
