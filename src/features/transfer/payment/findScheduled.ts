import { AppConstants } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { bankClock, CLOCKS_APART } from '#/network/bankClock';
import type { TransferAnswer } from '#/network/services/transferServices';
import type { Finding } from '#/security/payment/Order';
import { sourceNumberOf, type TransferOrder } from './TransferOrder';

interface Registered {
  readonly number: string;
  readonly registerDate: number;
  readonly transactionCount?: number;
}

/** Standing orders between these accounts about this sum. */
async function listSame(order: TransferOrder): Promise<readonly Registered[]> {
  const { amount, destination } = order;
  const filter = {
    sourceDepositNumber: sourceNumberOf(order),
    minAmount: String(amount),
    maxAmount: String(amount),
    length: 30,
    offset: 0,
  };
  if (order.destinationType === 'IBAN') {
    const { data } = await Apis.report.getAutoAchTransferList({
      ...filter,
      destinationIbanNumber: destination.replace(/\D/g, ''),
      transferType: AppConstants.ACH_TRANSFER_TYPES.AUTO,
    });
    return (data.listDetails ?? []).map((found) => ({ ...found, number: found.referenceNumber }));
  }
  const { data } = await Apis.transfer.getAutoTransferList({
    ...filter,
    destinationDepositNumber: destination,
  });
  const orders = data.listDetails ?? data.detailTransactionList ?? [];
  return orders.map((found) => ({ ...found, number: found.serial }));
}

/** Looks for a standing order among those that the bank has taken since then. It would take a second one as well. */
export async function findScheduled(order: TransferOrder, since: number): Promise<Finding<TransferAnswer>> {
  const { subject, computedTiming } = order.automateTransferDetails ?? {};
  const count = computedTiming?.length;
  const earliest = bankClock.at(since) - CLOCKS_APART;
  const found = (await listSame(order)).find(
    ({ registerDate, transactionCount = count }) => registerDate >= earliest && transactionCount === count,
  );
  return found ? { is: 'done', answer: { referenceNumber: found.number, subject } } : { is: 'notYet' };
}
