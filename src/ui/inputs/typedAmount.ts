import { removeCommasFromAmount } from '#/utils/text/amounts';

/**
 * The text that an amount field shows after a change, without grouping. A point in an amount without decimals, and
 * leading zeros left by an erased digit, stay visible: if they vanished, the digits typed next would join the wrong
 * ones.
 */
export function showTyped(
  text: string,
  shown: string | number,
  fractionDigit: number,
  mayBeNothing = false,
): string {
  const before = String(shown).replaceAll(',', '');
  const amount = removeCommasFromAmount(text);
  if (mayBeNothing && amount === '0') return amount;
  // Amounts with decimals may begin with a zero, as in "0.5"; amounts without decimals may not.
  const isRefused =
    /^0+(\.|$)/.test(text.replaceAll(',', '')) && !(fractionDigit > 0 && /^0(\.|$)/.test(text));
  if (isRefused && amount.length >= before.length) return before;
  const sum = before === '' || before === '0' ? amount.replace(/^0+(?=\d)/, '') : amount;
  return text.endsWith('.') ? `${sum}.` : sum;
}

/** The amount that the shown text stands for. */
export const amountOf = (shown: string, mayBeNothing = false): string =>
  shown
    .replace(/\.$/, '')
    .replace(/^0+(?=\d)/, '')
    .replace(/^0$/, mayBeNothing ? '0' : '')
    .replace(/^\./, '0.');
