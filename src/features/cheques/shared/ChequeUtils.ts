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
  /** From which it will be paid, where that is known. */
  readonly depositNumber?: string;
}

const { INQUIRY_TYPE_REGISTER } = AppConstants.CHEQUE.INQUIRY;

/** Other sheets have been a cheque already, or never will be. A typed number has no state, and may be written. */
const canBeWritten = ({ status = ChequeStatus.USED }: NamedSheet): boolean =>
  status === ChequeStatus.USED || status === ChequeStatus.REGISTER;

/** What its book knows of a sheet from which a cheque was written before the registry. */
const toCheque = ({ chequeMediaType, registeredCheckDate, status, ...sheet }: NamedSheet): ChequeRecord => ({
  ...sheet,
  // Not where it was cashed.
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
  /** To the form that writes a cheque on this sheet. */
  openForm({ sayadId, chequeMediaType, serialNumber, seriesNumber, depositNumber }: NamedSheet): void {
    const { chequeManagement, payCheque } = ScreensName;
    openPage({
      screenName: chequeMediaType === ChequeMedia.DIGITAL ? chequeManagement.register : payCheque.register,
      title: i18n.payCheque.screens.register.title,
      passProps: { sayadId, chequeMedia: chequeMediaType, serialNumber, seriesNumber, depositNumber },
    });
  },

  /** To the form for a blank sheet, or to what the registry knows of one that was written. */
  async registerChequeSheet(sheet: NamedSheet): Promise<void> {
    const { sayadId, chequeMediaType, status } = sheet;
    if (chequeMediaType === ChequeMedia.DIGITAL && status === ChequeStatus.USED) {
      ChequeUtils.openForm(sheet);
      return;
    }
    const screen = GeneralUtils.getCurrentScreen();
    const found = await screen?.veil(
      async () =>
        // The sheets of his own books were never written for him.
        status
          ? { cheque: await inquireCheque(INQUIRY_TYPE_REGISTER, sayadId), isReceived: false }
          : inquireToWrite(sayadId),
      (error) => {
        if (!isUnwritten(error)) showFailure(error);
        else if (canBeWritten(sheet)) ChequeUtils.openForm(sheet);
        else showWritten(toCheque(sheet));
      },
    );
    if (!screen || !found) return;
    if (!found.isReceived) showWritten(found.cheque);
    else showReceived(screen, found.cheque, i18n.payCheque.screens.preview.screenTitle.received);
  },

  /** How often each word stands in a field of the list. */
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
