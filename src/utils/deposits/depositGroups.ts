import { Bank } from '#/app/Bank';
import { convertNumbersToEnglish } from '../text/digits';

/** How long each group of a deposit number may be; none when the bank has no pattern. */
export function depositGroupLengths(): readonly number[] {
  const pattern = Bank.getInstance().depositPattern;
  return pattern ? pattern.split('-').map(({ length }) => length) : [];
}

/**
 * The groups of a number that was copied or typed. Some write it in one piece; then the longest group, the customer's
 * own number, may be a digit shorter. What lacks more may have lost its end, which is not made up from what is left.
 */
export function readDepositGroups(text: string): readonly string[] {
  const lengths = depositGroupLengths();
  const longest = Math.max(...lengths);
  const runs: readonly string[] = convertNumbersToEnglish(text).match(/\d+/g) ?? [];
  const [all = ''] = runs;
  const missing = lengths.reduce((sum, length) => sum + length, 0) - all.length;
  if (runs.length !== 1 || missing < 0 || all.length <= longest) return runs;
  const shortened = missing === 1 ? lengths.indexOf(longest) : -1;
  let at = 0;
  return lengths
    .map((length, group) => all.slice(at, (at += group === shortened ? length - 1 : length)))
    .filter(Boolean);
}
