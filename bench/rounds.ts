import type { Browser } from 'playwright-core';
import { logIn, returnHome } from '../journeys/logIn';
import { PHONE } from './phone';

const ROUNDS = 20;
/** After this many rounds through `SUBJECTS` the app has loaded everything that it caches. */
const WARM = 5;
const SUBJECTS = ['Pay a bill', 'Approvals', 'Scheduled', 'Contacts', 'Receipts'];

export interface Rounds {
  /**
   * Megabytes of memory that the app uses: `warm` after the first rounds through `SUBJECTS`, `last` after all rounds.
   */
  readonly warm: number;
  readonly last: number;
}

export async function measureRounds(browser: Browser, url: string): Promise<Rounds> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  await session.send('HeapProfiler.enable');
  const readHeap = async () => {
    await session.send('HeapProfiler.collectGarbage');
    const { metrics } = await session.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? 0) / 1e6;
  };
  await page.goto(`${url}/en/`);
  await logIn(page, 'demo');
  let warm = 0;
  for (let round = 1; round <= ROUNDS; round++) {
    for (const subject of SUBJECTS) {
      await page.getByText(subject, { exact: true }).first().click();
      await page.waitForLoadState('networkidle');
      await returnHome(page);
    }
    if (round === WARM) warm = await readHeap();
  }
  const last = await readHeap();
  await context.close();
  return { warm, last };
}
