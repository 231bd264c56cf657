import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer, request as ask } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { dirname } from 'node:path';
import { createInterface } from 'node:readline';
import { pipeline } from 'node:stream';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

const HOST = '127.0.0.1';
const port = Number(process.env.PORT || 8080);
const ignore = (): void => undefined;

/** The page's code on Expo's development server, which sends each saved file to open pages. */
const CODE = '/scripts/developPage.bundle?platform=web&dev=true&lazy=true';
const OF_BUNDLER = /\.(bundle|map)\?|^\/assets\//;

async function findPort(): Promise<number> {
  const server = createServer().listen(0, HOST);
  await once(server, 'listening');
  const { port: free } = server.address() as AddressInfo;
  server.close();
  return free;
}

function run(...command: string[]): void {
  const child = spawn(process.execPath, command, {
    cwd: dirname(dirname(fileURLToPath(import.meta.url))),
    env: { ...process.env, CI: '', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // Expo draws its progress in a terminal with a function that Node 20 lacks, so it gets a pipe.
  createInterface({ input: child.stdout }).on('line', (line) => {
    // Leaves out the line with the address of Expo's own server, since the app doesn't start there.
    if (!line.startsWith('Waiting on http')) console.log(line);
  });
  child.on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => child.kill());
}

/**
 * Serves the bundler and the demo bank at one address. Open pages stay connected to the bundler while the bank
 * restarts.
 */
async function main(): Promise<void> {
  const bundler = await findPort();
  const bank = await findPort();
  const server = createServer((request, response) => {
    const { method, url: path = '', headers } = request;
    const target = { host: HOST, port: OF_BUNDLER.test(path) ? bundler : bank, agent: false };
    const onward = ask({ ...target, method, path, headers }, (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      pipeline(answer, response, ignore);
    });
    onward.on('error', () => response.destroy());
    request.pipe(onward);
  });
  server.on('upgrade', ({ url, rawHeaders }, page) => {
    const line = connect(bundler, HOST);
    const headers = rawHeaders.map((part, place) => part + (place % 2 ? '\r\n' : ': '));
    line.write(`GET ${url} HTTP/1.1\r\n${headers.join('')}\r\n`);
    pipeline(page, line, page, ignore);
  });
  server.listen(port, HOST);
  await once(server, 'listening');

  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
  run('node_modules/expo/bin/cli', 'start', '--localhost', '--port', `${bundler}`);
  const watch = ['watch', '--clear-screen=false', '--include', 'editions'];
  run('node_modules/tsx/dist/cli.mjs', ...watch, 'scripts/developBank.ts', `${bank}`, CODE);
  // Waits until the bundler has compiled the page, so that the browser needn't wait for it.
  while (!(await fetch(`http://${HOST}:${bundler}${CODE}`).catch(ignore))) await setTimeout(200);
  console.log(`Open http://localhost:${port} and log in as demo, password Demo-1234`);
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken; set PORT to another.` : error.message);
  process.exitCode = 1;
});
