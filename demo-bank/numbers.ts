import { ownBank } from './ownBank';

/** Card number: prefix, branch and serial digits, and the check digit of Luhn. */
export function cardNumber(nineDigits: string): string {
  const body = ownBank().cards + nineDigits;
  const sum = [...body].reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 === 0 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return `${body}${(10 - (sum % 10)) % 10}`;
}

/** The remainder from which ISO 13616 calculates and verifies the check digits of an IBAN. */
const ibanRemainder = (account: string, checkDigits: string): number =>
  // The country code IR as numbers: I is 18, R is 27.
  Number(BigInt(`${account}1827${checkDigits}`) % 97n);

/** The IBAN of an account at any bank: the bank's code, a zero and the account's 18 digits. */
export function ibanAt(bankCode: string, accountDigits: string): string {
  const account = `${bankCode}0${accountDigits.padStart(18, '0')}`;
  return `IR${String(98 - ibanRemainder(account, '00')).padStart(2, '0')}${account}`;
}

export const isIban = (text: string): boolean =>
  /^IR\d{24}$/.test(text) && ibanRemainder(text.slice(4), text.slice(2, 4)) === 1;

export const ibanOf = (depositNumber: string): string =>
  ibanAt(ownBank().iban, depositNumber.replaceAll('-', ''));

export function nationalCode(nineDigits: string): string {
  const remainder = [...nineDigits].reduce((sum, digit, index) => sum + Number(digit) * (10 - index), 0) % 11;
  return `${nineDigits}${remainder < 2 ? remainder : 11 - remainder}`;
}
