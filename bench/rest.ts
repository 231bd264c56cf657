import type { Browser, Page } from 'playwright-core';
import { logIn } from '../journeys/logIn';
import { PHONE } from './phone';

const SETTLING = 3000;
const REST = 3000;

/** Runs in the page: counts the timers, frames and requests that the app starts. */
const countWork = (): void => {
  const page = window as unknown as { work: number };
  page.work = 0;
  const { requestAnimationFrame: draw, setTimeout: wait } = window;
  const counted =
    <Rest extends unknown[]>(act: (...rest: Rest) => unknown) =>
    (...rest: Rest) => {
      page.work += 1;
      act(...rest);
    };
  window.requestAnimationFrame = (act) => draw(counted(act));
  window.setTimeout = ((act: () => void, delay?: number) => wait(counted(act), delay)) as typeof setTimeout;
};

/** Timers, frames and requests while nobody touches the page. */
async function measureWork(page: Page): Promise<number> {
  await page.waitForTimeout(SETTLING);
  let requests = 0;
  const count = () => void (requests += 1);
  const read = () => page.evaluate(() => (window as unknown as { work: number }).work);
  page.on('request', count);
  const before = await read();
  await page.waitForTimeout(REST);
  page.off('request', count);
  return (await read()) - before + requests;
}

export interface Rest {
  /** Timers, frames and requests while nobody touches the home page or the dashboard. */
  readonly work: number;
  /** Requests from the press on "Signin" until the home page has settled. */
  readonly requests: number;
}

export async function measureRest(browser: Browser, url: string): Promise<Rest> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(countWork);
  await page.goto(`${url}/en/`);
  const submit = await logIn(page, 'demo', { submit: false });
  await page.waitForLoadState('networkidle');
  let requests = 0;
  const count = (request: { url(): string }) => {
    if (request.url().includes('/bank/')) requests += 1;
  };
  page.on('request', count);
  await submit();
  await page.waitForLoadState('networkidle');
  page.off('request', count);
  const home = await measureWork(page);
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  const dashboard = await measureWork(page);
  await context.close();
  return { work: home + dashboard, requests };
}
