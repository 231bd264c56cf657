import type { Browser } from 'playwright-core';
import { logIn } from '../journeys/logIn';
import { PHONE } from './phone';
import { passwordField } from '../journeys/logIn';

const RUNS = 3;
/** How long the logo's animation takes, in milliseconds. The login may not be shown earlier. */
export const LOGO = 2300;
const ROUND_TRIP = 300;

/** Milliseconds on a slow connection from the start until a returning customer can type into the login. */
export async function measureLogin(browser: Browser, url: string): Promise<number> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.goto(`${url}/en/`);
  await logIn(page, 'demo');
  await page.waitForLoadState('networkidle');
  const session = await context.newCDPSession(page);
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: ROUND_TRIP,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const start = performance.now();
    await page.reload({ waitUntil: 'commit' });
    // This checks the page in each frame; a locator looks only twice a second.
    await page.waitForFunction(
      () =>
        document.querySelector('[data-testid=login_form_password_textInput]')?.closest('[inert]') === null,
    );
    await passwordField(page).fill('typed');
    times.push(performance.now() - start);
  }
  await context.close();
  return times.sort((one, other) => one - other)[RUNS >> 1] ?? 0;
}
