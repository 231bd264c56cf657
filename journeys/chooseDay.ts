import type { Page } from 'playwright-core';

/** Turns a wheel by as many rows as needed. On a busy machine it may stop on the way, so this tries a few times. */
async function turn(page: Page, name: string, read: 'aria-valuenow' | 'aria-valuetext', wanted: number) {
  const wheel = page.getByRole('slider', { name, exact: true });
  const there = page.locator(`[role=slider][aria-label="${name}"][${read}="${wanted}"]`);
  for (let pushes = 0; pushes < 4 && (await there.count()) === 0; pushes++) {
    const rows = wanted - Number(await wheel.getAttribute(read));
    for (let left = Math.abs(rows); left > 0; left--) await wheel.press(rows > 0 ? 'ArrowDown' : 'ArrowUp');
    await there.waitFor({ timeout: 4000 }).catch(() => undefined);
  }
  await there.waitFor();
}

/** Fills a date field of the English edition. */
export async function chooseDay(page: Page, field: string, date: Date): Promise<void> {
  await page
    .getByRole('button', { name: new RegExp(`^${field}`) })
    .last()
    .click();
  await page.getByRole('slider', { name: 'Year', exact: true }).waitFor();
  await turn(page, 'Year', 'aria-valuetext', date.getFullYear());
  await turn(page, 'Month', 'aria-valuenow', date.getMonth());
  await turn(page, 'Day', 'aria-valuenow', date.getDate() - 1);
  await page.getByRole('button', { name: 'Confirm', exact: true }).last().click();
  await page.getByRole('slider', { name: 'Year', exact: true }).waitFor({ state: 'detached' });
}

/** The date in the customer's calendar: in Tehran a day begins earlier than in UTC. */
export function daysFromNow(days: number): Date {
  const time = new Date(Date.now() + days * 86_400_000);
  const [year = 0, month = 0, day] = time
    .toLocaleDateString('sv', { timeZone: 'Asia/Tehran' })
    .split('-')
    .map(Number);
  return new Date(year, month - 1, day);
}
