import { build } from 'esbuild';
import type { Browser } from 'playwright-core';
import { readEdition } from '../editions/readEditions';
import type { AppServer } from '../scripts/appServer';
import type { measure } from './transportPage';

async function bundle(root: string): Promise<string> {
  const { outputFiles } = await build({
    absWorkingDir: root,
    entryPoints: ['bench/transportPage.ts'],
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    platform: 'browser',
    alias: { '#': `${root}/src`, 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
    define: { 'process.env.NODE_ENV': '"production"', __DEV__: 'false', global: 'globalThis' },
    loader: { '.js': 'jsx', '.png': 'empty', '.ttf': 'empty' },
    jsx: 'automatic',
    logLevel: 'error',
  });
  return outputFiles[0]?.text ?? '';
}

/**
 * Measures how long the app takes to read an answer of 32,800 rows, and how long the browser alone takes to parse the
 * same bytes.
 */
export async function measureTransport(browser: Browser, root: string, { url, bank }: AppServer) {
  const config = { ...readEdition('zarvin-en', root).build, SERVER_PUBLIC_KEY: bank.publicKeyBase64 };
  const script = await bundle(root);
  const page = await browser.newPage();
  await page.route(`${url}/bench`, (route) =>
    route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<script type="application/json" id="build-config">${JSON.stringify(config)}</script>`,
    }),
  );
  await page.goto(`${url}/bench`);
  await page.addScriptTag({ content: script });
  const result = await page.evaluate(() => (window as unknown as { measure: typeof measure }).measure());
  await page.close();
  return result;
}
