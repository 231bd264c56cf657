import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { type Order, showWarning } from '#/kit/ui';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import { Apis } from '#/network/Apis';
import type { Finding, Whereabouts } from '#/security/payment/Order';
import { convertNumbersToEnglish } from '#/utils/text/digits';
import { ChequeMedia } from '../../shared/enumerations';
import { MOST_BOOKS } from '../chequeBook';

/** A sheet by its own number, in a paper book that has one too. */
export interface PlaceOfSheet {
  readonly depositNumber: string;
  readonly bookNumber: string;
  readonly serialNumber: string;
}

/** What its book says of it now. */
export async function readSheet({
  depositNumber,
  bookNumber,
  serialNumber,
}: PlaceOfSheet): Promise<ChequeSheetRecord | undefined> {
  const { data } = await Apis.cheque.sheetsList({
    depositNumber,
    serialNumber: bookNumber,
    sheetSerialNumber: serialNumber,
    length: 1,
  });
  return data.sheetDetails?.[0];
}

/** What the owner of a book writes down about the cheque on one of its sheets. */
export interface SheetNote {
  readonly amount: string;
  /** A day, as "2026-03-21". */
  readonly issueDate: string;
  readonly description: string;
}

const HALF_A_DAY = 12 * 60 * 60 * 1000;

/**
 * What became of a note, or of its removal, when the answer got lost. To write the same twice does no harm, so what
 * isn't there may be sent again.
 */
export async function findNote(
  place: PlaceOfSheet,
  note?: SheetNote,
): Promise<Finding<undefined> | undefined> {
  const sheet = await readSheet(place);
  if (!sheet) return undefined;
  const { amount = 0, registeredCheckDate = 0, description = '' } = sheet;
  const day = note ? Date.parse(note.issueDate) : 0;
  const isThere =
    amount === Number(note?.amount ?? 0) &&
    convertNumbersToEnglish(description) === convertNumbersToEnglish(note?.description ?? '') &&
    Math.abs(registeredCheckDate - day) < HALF_A_DAY;
  return isThere ? { is: 'done', answer: undefined } : { is: 'notDone' };
}

/** Where their owner sees what has become of an order about them or their sheets. */
export const booksOf = ({ depositNumber }: Pick<PlaceOfSheet, 'depositNumber'>): Whereabouts => ({
  screenName: ScreensName.cheque.chequeBooks,
  title: i18n.cheque.chequeBookManagement,
  passProps: { depositNumber },
});

async function hasDouble(place: PlaceOfSheet): Promise<boolean> {
  const { depositNumber, bookNumber } = place;
  const { data } = await Apis.cheque.chequeBookList({ depositNumber, length: MOST_BOOKS });
  const others = (data.books ?? []).filter(
    ({ serialNumber, chequeMedia }) => serialNumber !== bookNumber && chequeMedia !== ChequeMedia.DIGITAL,
  );
  const sheets = await Promise.all(
    others.map(({ serialNumber }) => readSheet({ ...place, bookNumber: serialNumber })),
  );
  return sheets.some((sheet) => sheet?.blockable);
}

/**
 * The bank is told no more than the deposit and the sheet's number, and every book counts from one. Where another
 * book has an open sheet of this number, only a branch can say which is meant: then the customer reads so.
 */
export async function isMistakable(place: PlaceOfSheet): Promise<boolean> {
  if (!(await hasDouble(place))) return false;
  showWarning(i18n.general.alert, i18n.cheque.sheetIsMistakable);
  return true;
}

export const writeUnlessMistakable = async (
  place: PlaceOfSheet,
  write: () => Order,
): Promise<Order | undefined> => ((await isMistakable(place)) ? undefined : write());
