import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { cheque, chequeManagement, payCheque } = ScreensName;

export const chequeBookScreens: ScreenTable = {
  [cheque.chequeManagementMenu]: async () => (await import('./ChequeManagementMenu')).ChequeManagementMenu,
  [chequeManagement.management]: async () => (await import('./NewChequeManagement')).NewChequeManagement,
  [cheque.sharedCheque.chequeBookListScreen]: async () =>
    (await import('./ChequeBookListScreen')).ChequeBookListScreen,
  [chequeManagement.bookSheet]: async () =>
    (await import('./sheets/ChequeBookSheetScreen')).ChequeBookSheetScreen,
  [chequeManagement.advancedFilter]: async () =>
    (await import('./sheets/AdvancedFilterCheque')).AdvancedFilterCheque,
  [chequeManagement.receivingCheque]: async () =>
    (await import('./ReceivingChequeScreen')).ReceivingChequeScreen,
  [cheque.sharedCheque.registerChequeSheetScreen]: async () =>
    (await import('./RegisterChequeSheetScreen')).RegisterChequeSheetScreen,
  [payCheque.transferChain]: async () => (await import('./TransferChainScreen')).TransferChainScreen,
  [cheque.oldChequeManagement]: async () => (await import('./OldChequeManagement')).OldChequeManagement,
  [cheque.chequeBooks]: async () => (await import('./paper/ChequeBooks')).ChequeBooks,
  [cheque.bookSheets]: async () => (await import('./paper/BookSheets')).BookSheets,
  [cheque.filterChequeSheets]: async () => (await import('./paper/FilterChequeSheets')).FilterChequeSheets,
  [cheque.registerChequeSheetAmount]: async () =>
    (await import('./paper/RegisterChequeSheetAmount')).RegisterChequeSheetAmount,
  [cheque.registerNewBook]: async () => (await import('./paper/RegisterNewBook')).RegisterNewBook,
  [chequeManagement.registerNewBook]: async () =>
    (await import('./paper/RegisterNewBookChequeManagement')).RegisterNewBookChequeManagement,
  [cheque.transferredSheetsToDeposit]: async () =>
    (await import('./deposited/TransferredSheetsToDeposit')).TransferredSheetsToDeposit,
  [cheque.filterTransferredSheets]: async () =>
    (await import('./deposited/FilterTransferredSheets')).FilterTransferredSheets,
  [cheque.transferredChequeDetail]: async () =>
    (await import('./deposited/TransferredChequeDetail')).TransferredChequeDetail,
};
