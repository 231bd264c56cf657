import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { startAppServer } from './appServer';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const [port, code] = process.argv.slice(2);
void startAppServer({ root, page: join(root, 'public'), port: Number(port), code });
