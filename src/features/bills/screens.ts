import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { main, favorites, batchReceipt } = ScreensName.billPayment;

export const billScreens = {
  [main]: () => import('./BillPaymentScreen').then((file) => file.BillPaymentScreen),
  [favorites]: () => import('./FavoriteBillsScreen').then((file) => file.FavoriteBillsScreen),
  [batchReceipt]: () =>
    import('./BillPaymentBatchReceiptScreen').then((file) => file.BillPaymentBatchReceiptScreen),
} satisfies ScreenTable;
