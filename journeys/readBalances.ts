import type { Customer } from './support';

interface Ledger {
  readonly balances: readonly { readonly account: string; readonly balance: number }[];
}

/** What the bank's books say of these accounts. */
export async function readBalances({ control }: Customer, ...accounts: string[]): Promise<number[]> {
  const { balances } = await control<Ledger>('ledger');
  return accounts.map((account) => balances.find((entry) => entry.account === account)?.balance ?? NaN);
}
