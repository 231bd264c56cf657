import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { Constants } from '#/theme/Constants';
import { separateNumberWithCommas, valueToAmountCurrencyWithoutMask } from '#/utils/text/amounts';
import { DIRECTION_MARKS } from '#/utils/text/cleanup';
import { convertNumbersToEnglish } from '#/utils/text/digits';
import { removeSeparators, separateCardNumberWithSpace } from '#/utils/text/identityNumbers';
import { getCountryCode, toNationalNumber } from '#/utils/text/nationalNumber';
import { checkSecureCharacters } from '#/utils/text/secureCharacters';
import { findChange } from './textChanges';

/** What a field does with a text before its owner sees it. */
interface TextRules {
  readonly type?: string;
  readonly fractionDigit: number;
  readonly numeric: boolean;
  readonly allowSecureCharacters: boolean;
  readonly maxLength?: number;
  /** Given for what nobody sees while it is typed: what stands there. */
  readonly hidden?: string;
  /** What stood there before, of an amount. */
  readonly before?: string;
}

/** Names the character that is forbidden, or how many there is room for. */
export interface Refused {
  readonly accepted: false;
  readonly forbidden?: string;
  readonly longest?: number;
}

type Checked =
  | {
      readonly accepted: true;
      readonly text: string;
      readonly digits?: string;
      /** There was no room for all of it. */
      readonly isCut: boolean;
      /** What there was no room for, where no groups are made. */
      readonly rest?: string;
    }
  | Refused;

const { AMOUNT, CARD, IBAN, PHONE } = AppConstants.textInputTypes;

/** What is lost from a hidden text is missed by nobody: it is taken whole or not at all. */
function takeHidden(text: string, before: string, longest = Infinity): Checked {
  const fits = text.length <= longest || text.length < before.length;
  return fits ? { accepted: true, text, isCut: false } : { accepted: false, longest };
}

/** Amounts copied from Persian texts bring their own comma and point; blanks would go to the bank with them. */
const plainAmount = (text: string): string =>
  text.replaceAll('\u066c', ',').replaceAll('\u066b', '.').replace(/\s/g, '');

/** "1.500.000", or "150.000" where there are no fractions: cut at the point it would be another sum. */
const hasPointsForCommas = (text: string, fractionDigit: number): boolean =>
  /\.\d*\.\d/.test(text) || (fractionDigit === 0 && /\.\d{3}/.test(text));

/** "1000,50" was a sum with a fraction where it was copied. While somebody types, commas stand wherever he is. */
function hasPastedFraction(before: string, after: string): boolean {
  const { start, end, added } = findChange(before, after);
  // "12,50" in place of "12.50" differs in one character only.
  const isInPlaceOfPoint = before.slice(start, end).includes('.') && added === ',';
  return (added.length > 1 || isInPlaceOfPoint) && /,(?!\d{3}|$)/.test(after.slice(start));
}

/** Address books and chats write "+98 (935) 111-2233". */
function plainPhone(text: string): string {
  const number = convertNumbersToEnglish(text)
    .replace(/[\s().-]/g, '')
    .replace(/^\+/, '00');
  // The code alone stays until the number itself begins, or the zero in "+98 0935" would be a second one.
  return number === `00${getCountryCode()}` ? number : toNationalNumber(number);
}

/** Postal and national codes are printed in groups: "14155-63891". */
const withoutHyphens = (text: string): string => text.replace(/(?<=\d)-(?=\d)/g, '');

/** Keyboards of this maker lose the caret when commas come and go while somebody types. */
const isGrouped = (): boolean => System.getInstance().deviceInfo.manufacturer?.toUpperCase() !== 'HUAWEI';

export function checkText(raw: string, rules: TextRules): Checked {
  const { type, hidden, maxLength } = rules;
  let text = raw.replace(DIRECTION_MARKS, '');
  if (hidden !== undefined && rules.numeric) {
    text = convertNumbersToEnglish(text.replace(/\s/g, ''));
    return /^\d*$/.test(text) ? takeHidden(text, hidden, maxLength) : { accepted: false };
  }
  if (type === AMOUNT) text = plainAmount(text);
  if (type === PHONE) text = plainPhone(text);
  // Where there are letters on the keyboard, "I" comes before "R".
  if (type === IBAN) text = removeSeparators(text.replace(/[IR]/gi, ''));
  if (type === CARD) text = text.replace(/[-_]/g, ' ');
  if (!rules.allowSecureCharacters) {
    // The comma is refused elsewhere, but an amount is grouped with it.
    const { hasSecureCharacter, secureCharacter } = checkSecureCharacters(
      type === AMOUNT ? text.replaceAll(',', '') : text,
      rules.before,
    );
    if (hasSecureCharacter) return { accepted: false, forbidden: secureCharacter ?? '' };
  }
  if (hidden !== undefined) return takeHidden(text, hidden, maxLength);
  if (rules.numeric || type) text = convertNumbersToEnglish(text);
  if (rules.numeric && !type) text = withoutHyphens(text);
  // Amounts have points, and what is copied into a card number or an IBAN; other numbers are digits alone.
  if (rules.numeric && !(type ? /^[\d.,\s]*$/ : /^[\d\s]*$/).test(text)) return { accepted: false };

  if (type === AMOUNT) {
    if (hasPointsForCommas(text, rules.fractionDigit) || hasPastedFraction(rules.before ?? '', text))
      return { accepted: false };
    const [integer = '', ...rest] = text.replaceAll(',', '').split('.');
    const kept = integer.slice(0, Constants.amount.MAX_AMOUNT_LEN_WITHOUT_COMMA);
    const amount = valueToAmountCurrencyWithoutMask([kept, ...rest].join('.'), rules.fractionDigit);
    const shown = amount.slice(0, maxLength);
    // Of whole amounts the fraction is no part.
    const hasRoom = rules.fractionDigit === 0 || (rest[0] ?? '').length <= rules.fractionDigit;
    return {
      accepted: true,
      text: isGrouped() ? shown : shown.replaceAll(',', ''),
      isCut: kept !== integer || shown !== amount || !hasRoom,
    };
  }
  if (type === CARD) {
    const grouped = separateCardNumberWithSpace(text);
    const digits = grouped.replace(/\D/g, '');
    return { accepted: true, text: grouped, digits, isCut: digits !== text.replace(/\D/g, '') };
  }
  if (rules.numeric) text = text.replace(/\s/g, '');
  const kept = text.slice(0, maxLength);
  return { accepted: true, text: kept, isCut: kept !== text, rest: text.slice(kept.length) };
}

export function formatValue(value: string | number | null | undefined, type?: string): string {
  if (value === undefined || value === null || value === '') return '';
  if (type === AMOUNT && isGrouped()) return separateNumberWithCommas(value);
  if (type === CARD) return separateCardNumberWithSpace(value);
  return String(value);
}
