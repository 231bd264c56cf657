import { bankClock, CLOCKS_APART } from '#/network/bankClock';
import { Services } from '#/network/Services';

/** Whether each of these amounts has left the deposit since then. */
export async function areBooked(
  amounts: readonly number[],
  depositNumber: string,
  since: number,
): Promise<boolean> {
  const { data } = await Services.getTransactionsList({
    depositNumber,
    filterTransactionAction: 'DEBIT',
    length: 100,
    fromDate: bankClock.at(since) - CLOCKS_APART,
    toDate: bankClock.at(Date.now()) + CLOCKS_APART,
  });
  const debits = (data.billStatements ?? []).map(({ amount }) => Math.abs(Number(amount)));
  return amounts.every((amount) => {
    const index = debits.indexOf(amount);
    return index >= 0 && debits.splice(index, 1);
  });
}
