import { DateUtils } from '#/kit/utils';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import { readDay } from '#/ui/filters/checks';
import { holdsSearched } from '#/ui/lists/normalizeSearch';
import { ALL } from '../../shared/FilterTags';
import { ChequeStatus } from '../../shared/enumerations';

/** How the sheets of a book are searched. Days are texts such as "2026-03-21". */
export interface SheetSearch {
  readonly sayadId?: string;
  readonly serialNumber?: string;
  readonly amountFrom?: string;
  readonly amountTo?: string;
  readonly registeredDateFrom?: string;
  readonly registeredDateTo?: string;
  readonly statusChangedDateFrom?: string;
  readonly statusChangedDateTo?: string;
  readonly description?: string;
}

type Test = (sheet: ChequeSheetRecord) => boolean;

const holds = (name: 'sayadId' | 'serialNumber' | 'description', wanted?: string): Test[] =>
  wanted ? [(sheet) => holdsSearched(sheet[name], wanted)] : [];

/** Both ends belong to the range. A sheet without the value is in no range. */
function isWithin<Value extends number | string>(
  read: (sheet: ChequeSheetRecord) => Value | undefined,
  from?: Value,
  to?: Value,
): Test[] {
  if (from === undefined && to === undefined) return [];
  return [
    (sheet) => {
      const value = read(sheet);
      return (
        value !== undefined && (from === undefined || value >= from) && (to === undefined || value <= to)
      );
    },
  ];
}

const wholePart = (amount?: string): number | undefined => (amount ? Number.parseInt(amount, 10) : undefined);

/** The day of a timestamp, as a text like those in `SheetSearch`. */
const dayOf = (time?: number): string | undefined => readDay(time && DateUtils.toBankDay(time));

export function findSheets(
  sheets: readonly ChequeSheetRecord[],
  search: SheetSearch,
): readonly ChequeSheetRecord[] {
  const tests = [
    ...holds('sayadId', search.sayadId),
    ...holds('serialNumber', search.serialNumber),
    ...isWithin(({ amount }) => amount, wholePart(search.amountFrom), wholePart(search.amountTo)),
    ...isWithin(
      ({ registeredCheckDate }) => dayOf(registeredCheckDate),
      search.registeredDateFrom,
      search.registeredDateTo,
    ),
    ...isWithin(
      ({ statusChangedDate }) => dayOf(statusChangedDate),
      search.statusChangedDateFrom,
      search.statusChangedDateTo,
    ),
    ...holds('description', search.description),
  ];
  return tests.length ? sheets.filter((sheet) => tests.every((test) => test(sheet))) : sheets;
}

const { CASH, SCAN } = ChequeStatus;

/** Scanned sheets count as cashed. */
export const withStatus = (
  sheets: readonly ChequeSheetRecord[],
  wanted: string,
): readonly ChequeSheetRecord[] =>
  wanted === ALL
    ? sheets
    : sheets.filter(({ status }) => status === wanted || (wanted === CASH && status === SCAN));
