import type { Browser } from 'playwright-core';
import { logIn } from '../journeys/logIn';
import { PHONE } from './phone';

const RUNS = 3;
/**
 * Milliseconds after the login until the account card on the home page has faded in and its lists have settled. Later
 * work doesn't count as the start of the home page.
 */
const SETTLING = 1500;

async function measureOnce(browser: Browser, url: string, customer: string): Promise<number> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  const scriptTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0) * 1000;
  };
  await page.goto(`${url}/en/`);
  const submit = await logIn(page, customer, { submit: false });
  const before = await scriptTime();
  await submit();
  await page.waitForTimeout(SETTLING);
  const after = await scriptTime();
  await context.close();
  return after - before;
}

/** Milliseconds of script from the press on "Signin" until the home page has settled. */
export async function measureHome(browser: Browser, url: string, customer: string): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) times.push(await measureOnce(browser, url, customer));
  return times.sort((one, other) => one - other)[RUNS >> 1] ?? 0;
}
