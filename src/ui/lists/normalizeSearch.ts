import { cleanupSearchText, fixPersianString } from '#/utils/text/cleanup';
import { convertNumbersToEnglish } from '#/utils/text/digits';

/** A typed text in Persian spelling and with ASCII digits. */
export const normalizeSearch = (text: string): string => convertNumbersToEnglish(fixPersianString(text));

const GROUPED_NUMBER = /^[\d -]*\d[\d -]*$/;
const ungroup = (text: string): string => text.replace(/[ -]/g, '');

/** Whether a search for `wanted` finds `text`. Blanks and dashes in numbers are ignored. */
export function holdsSearched(text: string | undefined, wanted: string): boolean {
  const searched = cleanupSearchText(text ?? '');
  const typed = cleanupSearchText(wanted);
  return (
    searched.includes(typed) || (GROUPED_NUMBER.test(typed) && ungroup(searched).includes(ungroup(typed)))
  );
}
