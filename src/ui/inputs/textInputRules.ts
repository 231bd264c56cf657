import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { Constants } from '#/theme/Constants';
import { separateNumberWithCommas, valueToAmountCurrencyWithoutMask } from '#/utils/text/amounts';
import { convertNumbersToEnglish } from '#/utils/text/digits';
import { removeSeparators, separateCardNumberWithSpace } from '#/utils/text/identityNumbers';
import { checkSecureCharacters } from '#/utils/text/secureCharacters';

/** What a field does with a text before its owner sees it. */
interface TextRules {
  readonly type?: string;
  readonly fractionDigit: number;
  readonly numeric: boolean;
  readonly allowSecureCharacters: boolean;
  readonly maxLength?: number;
}

type Checked =
  | { readonly accepted: true; readonly text: string; readonly digits?: string }
  | { readonly accepted: false; readonly forbidden?: string };

const { AMOUNT, CARD, IBAN, PHONE } = AppConstants.textInputTypes;

/** Copied numbers often carry invisible direction marks. */
const DIRECTION_MARKS = /[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Amounts copied from Persian texts bring their own comma and point; blanks would go to the bank with them. */
const plainAmount = (text: string): string =>
  text.replaceAll('\u066c', ',').replaceAll('\u066b', '.').replace(/\s/g, '');

/** Address books and chats write "+98 (935) 111-2233"; the plus stands for two zeros. */
const plainPhone = (text: string): string => text.replace(/[\s().-]/g, '').replace(/^\+/, '00');

/** Keyboards of this maker lose the caret when commas come and go while somebody types. */
const isGrouped = (): boolean => System.getInstance().deviceInfo.manufacturer?.toUpperCase() !== 'HUAWEI';

/** As many digits as can be typed: a pasted text comes whole. */
const cutAmount = (text: string): string => {
  const [integer = '', ...rest] = text.replaceAll(',', '').split('.');
  return [integer.slice(0, Constants.amount.MAX_AMOUNT_LEN_WITHOUT_COMMA), ...rest].join('.');
};

export function checkText(raw: string, rules: TextRules): Checked {
  const { type } = rules;
  let text = raw.replace(DIRECTION_MARKS, '');
  if (type === AMOUNT) text = plainAmount(text);
  if (type === PHONE) text = plainPhone(text);
  if (type === IBAN) text = removeSeparators(text.replaceAll('IR', ''));
  if (type === CARD) text = text.replace(/[-_]/g, ' ');
  if (!rules.allowSecureCharacters) {
    // The comma is refused elsewhere, but an amount is grouped with it.
    const { hasSecureCharacter, secureCharacter } = checkSecureCharacters(
      type === AMOUNT ? text.replaceAll(',', '') : text,
    );
    if (hasSecureCharacter) return { accepted: false, forbidden: secureCharacter ?? '' };
  }
  if (rules.numeric || type) text = convertNumbersToEnglish(text);
  if (rules.numeric && !/^[\d.,\s]*$/.test(text)) return { accepted: false };

  if (type === AMOUNT) {
    const amount = valueToAmountCurrencyWithoutMask(cutAmount(text), rules.fractionDigit);
    return { accepted: true, text: isGrouped() ? amount : amount.replaceAll(',', '') };
  }
  if (type === CARD) {
    const grouped = separateCardNumberWithSpace(text);
    return { accepted: true, text: grouped, digits: grouped.replace(/\D/g, '') };
  }
  if (type === IBAN) text = text.slice(0, rules.maxLength);
  return { accepted: true, text };
}

export function formatValue(value: string | number | null | undefined, type?: string): string {
  if (value === undefined || value === null || value === '') return '';
  if (type === AMOUNT && isGrouped()) return separateNumberWithCommas(value);
  if (type === CARD) return separateCardNumberWithSpace(value);
  return String(value);
}

/**
 * Where the caret belongs once a text was regrouped: after as many characters as stood before it,
 * not counting separators.
 */
export function caretInFormatted(raw: string, caret: number, formatted: string): number {
  const isSeparator = (character: string | undefined) =>
    character !== undefined && /[\s,\u066c]/.test(character);
  let wanted = 0;
  for (let at = 0; at < caret; at += 1) if (!isSeparator(raw[at])) wanted += 1;
  let position = 0;
  while (position < formatted.length && wanted > 0) {
    if (!isSeparator(formatted[position])) wanted -= 1;
    position += 1;
  }
  return position;
}
