import { Bank } from '#/app/Bank';
import { convertNumbersToEnglish } from '../text/digits';

/**
 * The number of digits in each group of a deposit number; empty if the bank hasn't said how its numbers are grouped.
 */
export function depositGroupLengths(): readonly number[] {
  const pattern = Bank.getInstance().depositPattern;
  return pattern ? pattern.split('-').map(({ length }) => length) : [];
}

/**
 * The groups of a deposit number that was copied or typed. If it has no separators, its longest group, the customer's
 * own number, may be one digit shorter. If more digits are missing, its end may have got lost, so the digits just fill
 * the groups from the start.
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
