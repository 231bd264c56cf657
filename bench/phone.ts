import type { BrowserContextOptions, Page } from 'playwright-core';

/** The window in which everything is measured. */
export const PHONE: BrowserContextOptions = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 };

/** Milliseconds that an old phone needs for the work below. */
const OLD_PHONE = 33;

/** Runs in the page: the middle of several pieces of work like an app's, in milliseconds. */
const timeWork = (): number => {
  const times = Array.from({ length: 9 }, () => {
    const start = performance.now();
    const rows = Array.from({ length: 10_000 }, (_, at) => ({
      place: (at * 7919) % 10_007,
      name: `Row ${at}`,
    }));
    rows.sort((one, other) => one.place - other.place);
    JSON.parse(JSON.stringify(rows));
    return performance.now() - start;
  });
  return times.sort((one, other) => one - other)[times.length >> 1] ?? 0;
};

/** From now on the page is as slow as on an old phone, however quick this machine is at the moment. */
export async function slowDown(page: Page): Promise<void> {
  const rate = Math.max(1, OLD_PHONE / (await page.evaluate(timeWork)));
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}
