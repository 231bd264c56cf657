import { convertNumbersToEnglish } from '#/utils/text/digits';

/** What stood between `start` and `end` has become `added`. */
interface Change {
  readonly start: number;
  readonly end: number;
  readonly added: string;
}

function countEqual(one: string, other: string, most: number): number {
  let count = 0;
  while (count < most && one[count] === other[count]) count += 1;
  return count;
}

/** One stretch, for a change comes in one piece. What stands behind the caret was there before. */
export function findChange(before: string, after: string, caret?: number): Change {
  const behind = after.slice(caret);
  const isKnown = caret !== undefined && before.endsWith(behind);
  const shorter = Math.min(before.length, after.length);
  const start = countEqual(before, after, isKnown ? Math.min(before.length - behind.length, caret) : shorter);
  let same = isKnown ? behind.length : 0;
  while (!isKnown && same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same += 1;
  return { start, end: before.length - same, added: after.slice(start, after.length - same) };
}

/** More than a key types at once. */
export const isPasted = (before: string, after: string): boolean =>
  findChange(before, after).added.length > 1;

/** Whether something was added to what stood there, and nothing taken away. */
export function isInsertion(before: string, after: string): boolean {
  const { start, end } = findChange(before, after);
  return before !== '' && start === end && after !== before;
}

const isSeparator = (character: string | undefined): boolean =>
  character !== undefined && /[\s,\u066c]/.test(character);

const withoutSeparators = (text: string): string =>
  convertNumbersToEnglish([...text].filter((character) => !isSeparator(character)).join(''));

/**
 * Where the caret belongs once a text was regrouped: before what stood behind it, whatever has become of the beginning.
 * Where the end was cut, after as many characters as stood before it. Separators don't count, unless they are typed.
 */
export function caretInFormatted(raw: string, caret: number, formatted: string, isGrouped = true): number {
  const plain = isGrouped ? withoutSeparators : convertNumbersToEnglish;
  const [digits, behind] = [formatted, raw.slice(caret)].map(plain) as [string, string];
  const isCut = plain(raw).startsWith(digits);
  let wanted =
    !isCut && digits.endsWith(behind) ? digits.length - behind.length : plain(raw.slice(0, caret)).length;
  let position = 0;
  while (position < formatted.length && wanted > 0) {
    if (!isGrouped || !isSeparator(formatted[position])) wanted -= 1;
    position += 1;
  }
  return position;
}

function eraseDigitBefore(text: string, caret: number): readonly [string, number] {
  const kept = text.slice(0, caret).replace(/\d\D*$/, '');
  return [kept + text.slice(caret), kept.length];
}

/**
 * A key that takes away no more than a separator is meant for the digit beside it, or it would change nothing. Gives
 * the text and its caret.
 */
export function eraseDigit(
  before: string,
  text: string,
  caret: number,
  isAhead: boolean,
): readonly [string, number] {
  const [start, end] = [text.slice(0, caret), text.slice(caret)];
  const lost = before[caret];
  if (!isSeparator(lost) || before !== `${start}${lost}${end}`) return [text, caret];
  if (isAhead) return [start + end.replace(/^\D*\d/, ''), caret];
  return eraseDigitBefore(text, caret);
}

/** The same change where another text stands in place of the one that it was made to. Gives the text and its caret. */
export function repeatChange(
  { start, end, added }: Change,
  before: string,
  shown: string,
  isGrouped: boolean,
): readonly [string, number] {
  const [from, to] = [start, end].map((at) => caretInFormatted(before, at, shown, isGrouped)) as [
    number,
    number,
  ];
  const erased = before.slice(start, end);
  // What it erases may have gone already, and keys from another field may stand behind it.
  if (added === '' && from < to && erased.length === 1)
    return isGrouped ? eraseDigitBefore(shown, to) : [shown.slice(0, to - 1) + shown.slice(to), to - 1];
  if (isGrouped && added === '' && erased !== '' && withoutSeparators(erased) === '')
    return eraseDigitBefore(shown, to);
  return [shown.slice(0, from) + added + shown.slice(Math.max(from, to)), from + added.length];
}
