import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { showFailure } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import type { OwnerCredit } from '../pay/CreditInquiryResultScreen';
import { askBank } from './askBank';
import type { ChainLink } from './ChequeTransfersChain';
import { openPage } from './openPage';
import type { ReceivedCheque } from './receivedCheque';

/** The ways to what is shown about a cheque. */
export const ChequeUtilsNavigations = {
  /** To a received cheque, and what can be done with it. */
  navigateToPreview: (cheque: ReceivedCheque): void =>
    openPage({
      screenName: ScreensName.chequeManagement.sheetPreview,
      title: i18n.payCheque.screens.preview.screenTitle.received,
      passProps: { cheque },
    }),

  async showChequeTransfersChain(sayadId: string): Promise<void> {
    try {
      const { data } = await askBank(
        Apis.digitalCheque.inquiryTransfersChain<readonly ChainLink[]>({ sayadId }),
      );
      openPage({
        screenName: ScreensName.payCheque.transferChain,
        title: i18n.payCheque.mainMenuItems.TransfersChain.title,
        passProps: { sayadId, chequeTransfersChainList: data },
      });
    } catch (error) {
      showFailure(error);
    }
  },

  /** How well those who drew the cheque have kept their promises. */
  async getChequeOwnerStatusAndGoToPage(sayadId: string): Promise<void> {
    try {
      const { data } = await askBank(Apis.digitalCheque.chequeOwnerStatus<OwnerCredit>({ sayadId }));
      openPage({
        screenName: ScreensName.chequeManagement.creditInquiryResult,
        title: i18n.cheque.chequeCreditInquiry,
        passProps: { inquiryResult: { ...data, sayadId } },
      });
    } catch (error) {
      showFailure(error);
    }
  },
} as const;
