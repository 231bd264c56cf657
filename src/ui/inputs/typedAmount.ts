import { removeCommasFromAmount } from '#/utils/text/amounts';

/**
 * What a field of money shows after a change, without grouping. What has to go stays in sight where the digits that
 * are typed next would join the wrong ones: the point of a whole amount, and zeros that an erased digit leaves in front.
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
  // Hundredths may begin with a zero, whole amounts may not.
  const isRefused =
    /^0+(\.|$)/.test(text.replaceAll(',', '')) && !(fractionDigit > 0 && /^0(\.|$)/.test(text));
  if (isRefused && amount.length >= before.length) return before;
  const sum = before === '' || before === '0' ? amount.replace(/^0+(?=\d)/, '') : amount;
  return text.endsWith('.') ? `${sum}.` : sum;
}

/** The sum itself. */
export const amountOf = (shown: string, mayBeNothing = false): string =>
  shown
    .replace(/\.$/, '')
    .replace(/^0+(?=\d)/, '')
    .replace(/^0$/, mayBeNothing ? '0' : '')
    .replace(/^\./, '0.');
