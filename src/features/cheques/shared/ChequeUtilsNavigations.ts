import type { AppConstants } from '#/app/AppConstants';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { showError } from '#/kit/ui';
import { ExceptionMessageResolver, GeneralUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { askBank } from './askBank';
import type { ChequeRecord } from './chequeRecord';
import type { ChainLink } from './ChequeTransfersChain';

type Codes = typeof AppConstants.CHEQUE_NAVIGATE_SCREENS;
/** What the customer is about to do with a cheque, or has done. */
export type ChequeStep = Codes[keyof Codes];

const open = (screenName: string, title: string, passProps: object): void =>
  GeneralUtils.getCurrentScreen()?.navigateTo({ screenName, title, passProps });

function openPreview(cheque: ChequeRecord, titled: ChequeStep, type?: ChequeStep): void {
  const titles: Readonly<Record<string, string | undefined>> = i18n.payCheque.screens.preview.screenTitle;
  open(ScreensName.chequeManagement.sheetPreview, titles[titled] ?? '', { cheque, type });
}

/** The ways to what is shown about a cheque. */
export const ChequeUtilsNavigations = {
  /** To a received cheque, and what can be done with it. */
  navigateToPreview: (cheque: ChequeRecord): void => openPreview(cheque, 'received'),

  /** To the page on which the customer sees whole what he is about to promise. */
  navigateToConfirmPreview: (cheque: ChequeRecord, type: ChequeStep): void => openPreview(cheque, type, type),

  /** To the form for whom the cheque is, and why. */
  navigateToGetDescription: (cheque: ChequeRecord, from: ChequeStep): void =>
    open(ScreensName.chequeManagement.getDescriptionAndReasons, '', { cheque, from }),

  async showChequeTransfersChain(sayadId: string): Promise<void> {
    try {
      const { data } = await askBank(
        Apis.digitalCheque.inquiryTransfersChain<readonly ChainLink[]>({ sayadId }),
      );
      const { title } = i18n.payCheque.mainMenuItems.TransfersChain;
      open(ScreensName.payCheque.transferChain, title, { sayadId, chequeTransfersChainList: data });
    } catch (error) {
      showError(i18n.general.error, ExceptionMessageResolver.getMessage(error));
    }
  },

  /** How well those who drew the cheque have kept their promises. */
  async getChequeOwnerStatusAndGoToPage(sayadId: string): Promise<void> {
    try {
      const { data } = await askBank(Apis.digitalCheque.chequeOwnerStatus({ sayadId }));
      open(ScreensName.chequeManagement.creditInquiryResult, i18n.cheque.chequeCreditInquiry, {
        inquiryResult: { ...data, sayadId },
      });
    } catch (error) {
      showError(i18n.general.error, ExceptionMessageResolver.getMessage(error));
    }
  },
} as const;
