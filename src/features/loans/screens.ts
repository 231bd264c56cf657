import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const loanScreens = {
  [ScreensName.loan.list]: () => import('./LoanManagement').then((file) => file.LoanManagement),
  [ScreensName.loan.filter]: () => import('./LoanListFilter').then((file) => file.LoanListFilter),
  [ScreensName.loan.detail]: () => import('./LoanDetailScreen').then((file) => file.LoanDetailScreen),
  [ScreensName.loan.pay]: () => import('./PayScreen').then((file) => file.PayScreen),
  [ScreensName.loan.autoPay]: () =>
    import('./AutomaticPaymentDepositNumberScreen').then((file) => file.AutomaticPaymentDepositNumberScreen),
  [ScreensName.creditDossier.list]: () =>
    import('./CreditDossierManagement').then((file) => file.CreditDossierManagement),
  [ScreensName.creditDossier.listFilter]: () =>
    import('./CreditDossierListFilter').then((file) => file.CreditDossierListFilter),
  [ScreensName.creditDossier.billList]: () => import('./BillListScreen').then((file) => file.BillListScreen),
  [ScreensName.creditDossier.billListFilter]: () =>
    import('./BillListFilter').then((file) => file.BillListFilter),
  [ScreensName.creditDossier.billTransaction]: () =>
    import('./BillTransactionScreen').then((file) => file.BillTransactionScreen),
  [ScreensName.creditDossier.transactionListFilter]: () =>
    import('./TransactionListFilter').then((file) => file.TransactionListFilter),
} satisfies ScreenTable;
