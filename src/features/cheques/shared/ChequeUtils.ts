import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { showFailure } from '#/kit/ui';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import { Exceptions } from '#/network/Exceptions';
import { ServiceCallError } from '#/network/ServiceCallError';
import { inquireCheque } from './chequeOrders';
import { openPage } from './openPage';
import { ChequeMedia, ChequeStatus } from './enumerations';

interface NamedSheet extends Partial<ChequeSheetRecord> {
  readonly sayadId: string;
  /** From which it will be paid, where that is known. */
  readonly depositNumber?: string;
}

const { INQUIRY_TYPE_REGISTER } = AppConstants.CHEQUE.INQUIRY;

const isUnwritten = (error: unknown): boolean =>
  error instanceof ServiceCallError && error.message === Exceptions.EntityNotFoundException;

export const ChequeUtils = {
  /** To the form that writes a cheque on this sheet. */
  openForm({ sayadId, chequeMediaType, serialNumber, seriesNumber, depositNumber }: NamedSheet): void {
    openPage({
      screenName: ScreensName.payCheque.register,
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
    const inquiryChequeResult = await GeneralUtils.getCurrentScreen()?.veil(
      () => inquireCheque(INQUIRY_TYPE_REGISTER, sayadId),
      (error) => (isUnwritten(error) ? ChequeUtils.openForm(sheet) : showFailure(error)),
    );
    if (!inquiryChequeResult) return;
    openPage({
      screenName: ScreensName.cheque.sharedCheque.registerChequeSheetScreen,
      title: i18n.cheque.registerCheque,
      passProps: { inquiryChequeResult },
    });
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
