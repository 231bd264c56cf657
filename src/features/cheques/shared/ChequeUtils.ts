import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { showFailure } from '#/kit/ui';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { Exceptions } from '#/network/Exceptions';
import { isRefusal } from '#/network/ServiceCallError';
import { inquireCheque, inquireToWrite } from './chequeOrders';
import { openPage } from './openPage';
import { ChequeMedia, ChequeStatus } from './enumerations';
import { showReceived } from './showCheque';

interface NamedSheet extends Partial<ChequeSheetRecord> {
  readonly sayadId: string;
  /** The deposit from which the cheque will be paid, if known. */
  readonly depositNumber?: string;
}

const { INQUIRY_TYPE_REGISTER } = AppConstants.CHEQUE.INQUIRY;

/**
 * Whether a cheque can be written on this sheet. The bank calls a blank sheet `USED`. If the customer has only typed
 * the sheet's number, its status is unknown, so it may be blank.
 */
const canBeWritten = ({ status = ChequeStatus.USED }: NamedSheet): boolean =>
  status === ChequeStatus.USED || status === ChequeStatus.REGISTER;

/**
 * Builds a cheque from what its cheque book knows, for cheques that were written before the national registry existed.
 */
const toCheque = ({ chequeMediaType, registeredCheckDate, status, ...sheet }: NamedSheet): ChequeRecord => ({
  ...sheet,
  // A cheque's `depositNumber` is the deposit into which it was cashed, which isn't known here.
  depositNumber: undefined,
  chequeMedia: chequeMediaType,
  dueDate: registeredCheckDate,
  chequeStatus: status,
});

const showWritten = (inquiryChequeResult: ChequeRecord): void =>
  openPage({
    screenName: ScreensName.cheque.sharedCheque.registerChequeSheetScreen,
    title: i18n.cheque.registerCheque,
    passProps: { inquiryChequeResult },
  });

const isUnwritten = (error: unknown): boolean => isRefusal(error, Exceptions.EntityNotFoundException);

export const ChequeUtils = {
  /** Opens the form that writes a cheque on this sheet. */
  openForm({ chequeMediaType: chequeMedia, description, ...sheet }: NamedSheet): void {
    const { sayadId, serialNumber, seriesNumber, depositNumber } = sheet;
    const { title } = i18n.payCheque.screens.register;
    const passProps = { sayadId, chequeMedia, serialNumber, seriesNumber, depositNumber };
    if (chequeMedia === ChequeMedia.DIGITAL) {
      const screenName = ScreensName.chequeManagement.register;
      openPage({ screenName, title, passProps: { ...passProps, description } });
    } else openPage({ screenName: ScreensName.payCheque.register, title, passProps });
  },

  /**
   * If the sheet is blank, opens the form to write a cheque on it, otherwise what the national registry knows about the
   * cheque.
   */
  async registerChequeSheet(sheet: NamedSheet): Promise<void> {
    const { sayadId, chequeMediaType, status } = sheet;
    if (chequeMediaType === ChequeMedia.DIGITAL && status === ChequeStatus.USED) {
      ChequeUtils.openForm(sheet);
      return;
    }
    const screen = GeneralUtils.getCurrentScreen();
    const cheque = await screen?.veil(
      // A sheet with a status is from the customer's own book, so he can't have received it.
      () => (status ? inquireCheque(INQUIRY_TYPE_REGISTER, sayadId) : inquireToWrite(sayadId)),
      (error) => {
        if (!isUnwritten(error)) showFailure(error);
        else if (canBeWritten(sheet)) ChequeUtils.openForm(sheet);
        else showWritten(toCheque(sheet));
      },
    );
    if (!screen || !cheque) return;
    if (!cheque.isReceived) showWritten(cheque);
    else showReceived(screen, cheque, i18n.payCheque.screens.preview.screenTitle.received);
  },

  /** Counts how often each value of a field occurs in the list. */
  chequeSheetsCountByStatus<Item extends object>(
    list: readonly Item[],
    field: keyof Item = 'status' as keyof Item,
  ): Record<string, number> {
    const counts: Record<string, number> = {};
    for (const item of list) {
      const word = String(item[field]);
      counts[word] = (counts[word] ?? 0) + 1;
    }
    return counts;
  },
} as const;
