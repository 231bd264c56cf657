import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { showFailure } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import { askBank } from './askBank';
import type { ChainLink } from './ChequeTransfersChain';
import { openPage } from './openPage';
import type { ReceivedCheque } from './receivedCheque';

/** The ways to what is shown about a cheque. */
export const ChequeUtilsNavigations = {
  /** To a received cheque, and what can be done with it. */
  navigateToPreview: (cheque: ReceivedCheque): void =>
    openPage(ScreensName.chequeManagement.sheetPreview, i18n.payCheque.screens.preview.screenTitle.received, {
      cheque,
    }),

  async showChequeTransfersChain(sayadId: string): Promise<void> {
    try {
      const { data } = await askBank(
        Apis.digitalCheque.inquiryTransfersChain<readonly ChainLink[]>({ sayadId }),
      );
      const { title } = i18n.payCheque.mainMenuItems.TransfersChain;
      openPage(ScreensName.payCheque.transferChain, title, { sayadId, chequeTransfersChainList: data });
    } catch (error) {
      showFailure(error);
    }
  },

  /** How well those who drew the cheque have kept their promises. */
  async getChequeOwnerStatusAndGoToPage(sayadId: string): Promise<void> {
    try {
      const { data } = await askBank(Apis.digitalCheque.chequeOwnerStatus({ sayadId }));
      openPage(ScreensName.chequeManagement.creditInquiryResult, i18n.cheque.chequeCreditInquiry, {
        inquiryResult: { ...data, sayadId },
      });
    } catch (error) {
      showFailure(error);
    }
  },
} as const;
