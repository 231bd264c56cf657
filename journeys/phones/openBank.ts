import type { Server } from 'node:http';
import { createBank, listen } from '../../demo-bank/bank';
import { callControl } from './callControl';

/** Runs a demo bank for the tests of one file, and installs this edition of its app on the phone. */
export function openBank(edition = 'zarvin-en') {
  const bank = createBank();
  let server: Server;
  beforeAll(async () => {
    server = await listen(bank, 0);
    globalThis.phone.install(edition, server, bank.publicKeyBase64);
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });
  return {
    checkLedger: () => bank.checkLedger(),
    control: (name: string, method?: string, body?: object) => callControl(server, name, method, body),
    get server(): Server {
      return server;
    },
  };
}
