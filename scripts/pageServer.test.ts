import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { createPageServer } from './pageServer';

test('a page that was opened before a release can still load its screens', async () => {
  const builds = mkdtempSync(join(tmpdir(), 'builds-'));
  const write = (name: string): void => {
    mkdirSync(dirname(join(builds, name)), { recursive: true });
    writeFileSync(join(builds, name), name);
  };
  ['new/index.html', 'new/_expo/receipt-2.js', 'old/_expo/receipt-1.js', 'old/ground.js'].forEach(write);
  const serve = createPageServer({ root: builds, folder: join(builds, 'new'), editions: [], build: {} });
  const find = async (url: string): Promise<string | undefined> => {
    let body: Buffer | undefined;
    const response = { writeHead: () => undefined, end: (content: Buffer) => (body = content) };
    const request = { method: 'GET', url, headers: {} } as IncomingMessage;
    await serve(request, response as unknown as ServerResponse);
    return body?.toString();
  };
  const urls = ['/_expo/receipt-2.js', '/_expo/receipt-1.js', '/_expo/receipt-0.js', '/ground.js'];
  expect(await Promise.all(urls.map(find))).toEqual([
    'new/_expo/receipt-2.js',
    'old/_expo/receipt-1.js',
    undefined,
    undefined,
  ]);
  rmSync(builds, { recursive: true });
});
