import { Services } from '#/network/Services';

/** How far the phone's clock may be from the bank's. */
const CLOCKS_APART = 5 * 60_000;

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
    fromDate: since - CLOCKS_APART,
    toDate: Date.now() + CLOCKS_APART,
  });
  const debits = (data.billStatements ?? []).map(({ amount }) => -amount);
  return amounts.every((amount) => {
    const index = debits.indexOf(amount);
    return index >= 0 && debits.splice(index, 1);
  });
}
