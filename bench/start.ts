import type { Browser, Page } from 'playwright-core';
import { PHONE } from './phone';

const SLOWDOWN = 4;
const RUNS = 5;

interface Start {
  /** Milliseconds of script until the page shows something. */
  readonly script: number;
  /** Compressed bytes that were loaded until the page shows something. */
  readonly bytes: number;
}

async function measureOnce(page: Page, url: string, isPainted: () => boolean): Promise<Start> {
  const session = await page.context().newCDPSession(page);
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await session.send('Network.enable');
  await session.send('Performance.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(isPainted, undefined, { polling: 'raf' });
  const { metrics } = await session.send('Performance.getMetrics');
  return { script: (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0) * 1000, bytes };
}

/** The median of several first visits, each with an empty cache. */
export async function measureStart(browser: Browser, url: string, isPainted: () => boolean): Promise<Start> {
  const starts: Start[] = [];
  for (let run = 0; run < RUNS; run++) {
    const context = await browser.newContext(PHONE);
    starts.push(await measureOnce(await context.newPage(), url, isPainted));
    await context.close();
  }
  const middle = (key: keyof Start) =>
    starts.map((start) => start[key]).sort((a, b) => a - b)[RUNS >> 1] ?? 0;
  return { script: middle('script'), bytes: middle('bytes') };
}
