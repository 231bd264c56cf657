import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const transactionScreens: ScreenTable = {
  [ScreensName.pfm.dashboard]: async () => (await import('./dashboard/DashboardScreen')).DashboardScreen,
  [ScreensName.pfm.main]: async () => (await import('./pfm/PFMScreen')).PFMScreen,
  [ScreensName.pfm.transactionsByCategory]: async () =>
    (await import('./pfm/PFMTransactionsByCategoryScreen')).PFMTransactionsByCategoryScreen,
  [ScreensName.accountInfo.transactionsScreen]: async () =>
    (await import('./TransactionsScreen')).TransactionsScreen,
  [ScreensName.accountInfo.filterTransaction]: async () =>
    (await import('./FilterTransactionScreen')).FilterTransactionScreen,
  [ScreensName.accountInfo.transactionItemDetails]: async () =>
    (await import('./TransactionItemDetails')).TransactionItemDetails,
};
