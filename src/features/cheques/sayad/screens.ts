import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { cheque, chequeManagement } = ScreensName;

export const receivedChequeScreens: ScreenTable = {
  [cheque.paperCheque.sayadIdInquiryScreen]: async () =>
    (await import('./SayadIdInquiryScreen')).SayadIdInquiryScreen,
  [chequeManagement.sheetPreview]: async () =>
    (await import('./ChequeSheetPreviewScreen')).ChequeSheetPreviewScreen,
  [chequeManagement.cashingCheque]: async () => (await import('./CashingChequeScreen')).CashingChequeScreen,
};
