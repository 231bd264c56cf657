import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { readEditions } from '../editions/readEditions';
import { startAppServer } from './appServer';
import { buildPage } from './buildPage';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const port = Number(process.env.PORT || 8080);

async function main(): Promise<void> {
  const page = buildPage(root);
  const { url } = await startAppServer({ root, page, port, host: process.env.HOST });
  const pages = readEditions(root).map((edition) => edition.page);
  console.log(
    `${url}  log in as demo, password Demo-1234; demo-bank/README.md names the others (editions: ${pages.join(', ')})`,
  );
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken; set PORT to another.` : error.message);
  process.exitCode = 1;
});
