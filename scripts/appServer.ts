import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createBank } from '../demo-bank/bank';
import { readEditions } from '../editions/readEditions';
import { createPageServer } from './pageServer';

interface AppServerOptions {
  readonly root: string;
  /** Folder of the built page. */
  readonly page: string;
  readonly port?: number;
  readonly host?: string;
}

export interface AppServer {
  readonly url: string;
  readonly bank: ReturnType<typeof createBank>;
  readonly server: Server;
  close(): Promise<void>;
}

/** One address with the app and a demo bank of its own. */
export async function startAppServer({
  root,
  page,
  port = 0,
  host = '127.0.0.1',
}: AppServerOptions): Promise<AppServer> {
  const bank = createBank();
  const servePage = createPageServer({
    folder: page,
    editions: readEditions(root),
    build: { SERVER_PUBLIC_KEY: bank.publicKeyBase64 },
    companions: ['/demo/panel.js'],
  });
  const server = createServer((request, response) => {
    servePage(request, response)
      .then(async (served) => {
        if (!served) await bank.handle(request, response);
      })
      .catch((error: unknown) => {
        console.error(error);
        if (!response.headersSent) response.writeHead(500);
        response.end();
      });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  const address = server.address() as AddressInfo;
  return {
    url: `http://${host === '127.0.0.1' ? 'localhost' : host}:${address.port}`,
    bank,
    server,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
