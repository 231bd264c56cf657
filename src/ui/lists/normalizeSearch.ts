import { fixPersianString } from '#/utils/text/cleanup';
import { convertNumbersToEnglish } from '#/utils/text/digits';

/** One spelling for letters and digits that look alike, so that typed and stored texts can be compared. */
export const normalizeSearch = (text: string): string => convertNumbersToEnglish(fixPersianString(text));

const GROUPED_NUMBER = /^[\d -]*\d[\d -]*$/;
const ungroup = (text: string): string => text.replace(/[ -]/g, '');

/** Whether a text has what was searched for, and was normalized. Numbers are found however they are grouped. */
export function holdsSearched(text: string, wanted: string): boolean {
  const searched = normalizeSearch(text);
  return (
    searched.includes(wanted) || (GROUPED_NUMBER.test(wanted) && ungroup(searched).includes(ungroup(wanted)))
  );
}
