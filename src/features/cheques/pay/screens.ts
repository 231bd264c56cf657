import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { chequeManagement, payCheque } = ScreensName;

export const payChequeScreens: ScreenTable = {
  [payCheque.main]: async () => (await import('./PayChequeMainScreen')).PayChequeMainScreen,
  [payCheque.sayadIdCheck]: async () =>
    (await import('./PayChequeSayadIdCheckScreen')).PayChequeSayadIdCheckScreen,
  [payCheque.information]: async () => (await import('./ChequeInformationScreen')).ChequeInformationScreen,
  [payCheque.register]: async () => (await import('./PayChequeRegisterScreen')).PayChequeRegisterScreen,
  [payCheque.transfer]: async () => (await import('./PayChequeTransferScreen')).PayChequeTransferScreen,
  [chequeManagement.creditInquiryResult]: async () =>
    (await import('./CreditInquiryResultScreen')).CreditInquiryResultScreen,
};
