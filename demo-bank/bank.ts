import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { control } from './controls';
import { createKeys } from './keys';
import { serveMap } from './mapService';
import { FIRST_BANK, workAs } from './ownBank';
import { BankServer } from './server';
import { sendCardsThatAreReady } from './newCards';
import { transferWhatIsDue } from './paymentOrders';
import { extendSmsPackages } from './smsPackages';
import { SITES, showSite } from './widgets';
import { World, type LoggedRequest } from './world';

const MOST_BYTES = 20_000_000;
const BANK = '/bank/';
const CONTROLS = '/demo/';
const PUSHES = `${CONTROLS}pushes`;
const MAP = '/map/';

interface BankOptions {
  /** The `BANK_ID` of an edition. The demo bank takes this bank's name, card numbers and IBANs. */
  readonly id?: string;
  /** The same seed gives the same customers, cards, money and keys. */
  readonly seed?: string;
  readonly now?: () => number;
}

export interface Bank {
  /** The app encrypts its requests with this key. */
  readonly publicKeyBase64: string;
  /** Answers what lies under "/bank/", "/demo/", "/map/" and "/widgets/", and refuses everything else. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<void>;
  /** Throws when money was created or lost. */
  checkLedger(): void;
  /** Paths of the operations that have moved money. */
  paidBy(): readonly string[];
  /** Puts the bank back into its first state. */
  reset(): void;
}

async function readBody(request: IncomingMessage): Promise<Buffer | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > MOST_BYTES) return undefined;
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

export function createBank({ id = FIRST_BANK, seed = 'zarvin', now = Date.now }: BankOptions = {}): Bank {
  const work = workAs(id);
  const keys = createKeys(seed);
  let world = work(() => new World(seed, now));
  let server = new BankServer(keys, world);
  const reset = () => {
    world.pushes.close();
    world = work(() => new World(seed, now));
    server = new BankServer(keys, world);
  };

  async function handle(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const body = await readBody(request);
    if (!body) {
      response.writeHead(413, { Connection: 'close' }).end();
      return;
    }
    const { method = 'GET', url = '/', headers } = request;
    const address = new URL(url, 'http://bank');
    const { pathname, searchParams: query } = address;
    response.setHeader('Cache-Control', 'no-store');
    response.setHeader('Date', new Date(world.now()).toUTCString());
    transferWhatIsDue(world);
    sendCardsThatAreReady(world);
    world.reception.openWhatIsDue();
    world.cheques.settleWhatIsDue();
    world.cash.endWhatExpired();
    extendSmsPackages(world);
    if (pathname === PUSHES) {
      world.pushes.connect(query.get('token') ?? '', response);
    } else if (pathname.startsWith(CONTROLS)) {
      control(world, reset, { method, name: pathname.slice(CONTROLS.length), body }, response);
    } else if (pathname.startsWith(MAP)) {
      serveMap(pathname.slice(MAP.length), headers, response);
    } else if (pathname.startsWith(BANK)) {
      const logged: LoggedRequest = { time: now(), method, url, headers, body: body.toString('utf8') };
      world.record(logged);
      const path = pathname.slice(BANK.length);
      await server.answer({ message: request, path, query, body }, response, logged);
    } else if (pathname.startsWith(SITES)) {
      showSite(world, request, address, body, response);
    } else {
      response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
    }
  }

  return {
    publicKeyBase64: keys.publicKeyBase64,
    checkLedger: () => world.ledger.check(),
    paidBy: () => [...world.paidBy],
    reset,
    handle: (request, response) => work(() => handle(request, response)),
  };
}

/** Serves the bank alone, without the app, on a port of its own. */
export function listen(bank: Bank, port: number, host = '127.0.0.1'): Promise<Server> {
  const server = createServer((request, response) => {
    bank.handle(request, response).catch((error: unknown) => {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => resolve(server));
  });
}
