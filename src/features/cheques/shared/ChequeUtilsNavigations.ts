import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { GeneralUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import type { ReceivedCheque } from '#/network/apis/DigitalChequeApi';
import { openPage } from './openPage';

/** Opens the screens that show something about a cheque. */
export const ChequeUtilsNavigations = {
  /** Opens a received cheque, with what can be done about it. */
  navigateToPreview: (cheque: ReceivedCheque): void =>
    openPage({
      screenName: ScreensName.chequeManagement.sheetPreview,
      title: i18n.payCheque.screens.preview.screenTitle.received,
      passProps: { cheque },
    }),

  async showChequeTransfersChain(sayadId: string): Promise<void> {
    const answer = await GeneralUtils.getCurrentScreen()?.veil(() =>
      Apis.digitalCheque.inquiryTransfersChain({ sayadId }),
    );
    if (!answer) return;
    openPage({
      screenName: ScreensName.payCheque.transferChain,
      title: i18n.payCheque.mainMenuItems.TransfersChain.title,
      passProps: { sayadId, chequeTransfersChainList: answer.data },
    });
  },

  /** Opens the credit rating of those who have written the cheque. */
  async getChequeOwnerStatusAndGoToPage(sayadId: string): Promise<void> {
    const answer = await GeneralUtils.getCurrentScreen()?.veil(() =>
      Apis.digitalCheque.chequeOwnerStatus({ sayadId }),
    );
    if (!answer) return;
    openPage({
      screenName: ScreensName.chequeManagement.creditInquiryResult,
      title: i18n.cheque.chequeCreditInquiry,
      passProps: { inquiryResult: { ...answer.data, sayadId } },
    });
  },
} as const;
