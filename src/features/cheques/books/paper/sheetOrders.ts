import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { type Order, showWarning } from '#/kit/ui';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import { Apis } from '#/network/Apis';
import type { Whereabouts } from '#/security/payment/Order';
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
