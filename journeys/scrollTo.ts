import type { Locator } from 'playwright-core';

const PATIENCE = 15_000;

/** Until this row stands there: lists draw only what is near. */
export async function scrollTo(row: Locator): Promise<void> {
  const page = row.page();
  await page.mouse.move(200, 500);
  for (const end = Date.now() + PATIENCE; Date.now() < end && !(await row.count());) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(100);
  }
  await row.first().waitFor();
}
