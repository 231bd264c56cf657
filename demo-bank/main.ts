import type { AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';
import { createBank, listen } from './bank';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '8090' },
    host: { type: 'string', default: '127.0.0.1' },
    seed: { type: 'string' },
  },
});

const bank = createBank({ seed: values.seed });
listen(bank, Number(values.port), values.host).then(
  (server) => {
    const { address, port } = server.address() as AddressInfo;
    console.log(`Demo bank at http://${address}:${port}/bank/, public key ${bank.publicKeyBase64}`);
  },
  (error: NodeJS.ErrnoException) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${values.port} is taken.` : error.message);
    process.exitCode = 1;
  },
);
