import type { AddressInfo } from 'node:net';
import { createBank, listen } from './bank';
import { TestClient } from './testClient';

/** A bank with a port of its own, for tests. */
export async function openTestBank(now?: () => number) {
  const bank = createBank({ now });
  const server = await listen(bank, 0);
  const { port } = server.address() as AddressInfo;
  const connect = (isBrowser?: boolean): TestClient => new TestClient(port, bank.publicKeyBase64, isBrowser);
  return {
    publicKey: bank.publicKeyBase64,
    connect,
    async enter(username: string): Promise<TestClient> {
      const client = connect();
      await client.logIn(username);
      return client;
    },
    /** Whatever the test has done, the bank's ledger must still be correct. */
    close(): void {
      bank.checkLedger();
      server.closeAllConnections();
      server.close();
    },
  };
}

export type TestBank = Awaited<ReturnType<typeof openTestBank>>;

/** Why the bank has refused, if it has. */
export const refusalIn = ({ data }: { readonly data: unknown }): string | undefined =>
  (data as { readonly error?: { readonly key: string } } | null)?.error?.key;
