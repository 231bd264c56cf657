import type { Customer } from './support';

interface Ledger {
  readonly balances: readonly { readonly account: string; readonly balance: number }[];
}

/** The balances of these accounts in the bank's books. */
export async function readBalances({ control }: Customer, ...accounts: string[]): Promise<number[]> {
  const { balances } = await control<Ledger>('ledger');
  return accounts.map((account) => balances.find((entry) => entry.account === account)?.balance ?? NaN);
}
