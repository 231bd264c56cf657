import type { Locator } from 'playwright-core';

const PATIENCE = 15_000;

/** Scrolls until this row is in sight. Lists only render the rows near the visible ones. */
export async function scrollTo(row: Locator): Promise<void> {
  const page = row.page();
  await page.mouse.move(200, 500);
  for (const end = Date.now() + PATIENCE; Date.now() < end && !(await row.count());) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(100);
  }
  await row.first().waitFor();
}
