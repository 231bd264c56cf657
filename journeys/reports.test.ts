import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button } from './buttons';
import { chooseDay, daysFromNow } from './chooseDay';
import { logIn, returnHome } from './logIn';
import { journey } from './support';

async function openReport(page: Page, name: string, customer = 'demo'): Promise<void> {
  await logIn(page, customer);
  await page.getByText('Reports', { exact: true }).first().click();
  await button(page, name).click();
}

/**
 * Scrolls to the end of a list and back, and returns the texts of all rows. A busy browser renders some rows only on
 * the way back.
 */
async function scrollThrough(page: Page, rows: RegExp, wanted: number): Promise<Set<string>> {
  const seen = new Set<string>();
  await page.getByRole('button', { name: rows }).first().waitFor();
  for (let swings = 0; swings < 90 && seen.size < wanted; swings++) {
    const texts = await page.getByRole('button', { name: rows }).allTextContents();
    for (const text of texts) seen.add(text);
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, swings % 60 < 30 ? 500 : -500);
    await page.waitForTimeout(150);
  }
  return seen;
}

journey('a payment that has left for another bank can’t be cancelled', '/en/', async ({ page, picture }) => {
  await openReport(page, 'ACH');
  await page.getByRole('tab', { name: 'Auto' }).click();
  await picture('ach-report');
  await page.getByRole('button', { name: /Help for my parents/ }).click();
  const cancel = page.getByRole('button', { name: 'Cancel Transaction' });
  await cancel.first().waitFor();
  await cancel.nth(2).waitFor();
  assert.deepEqual([await cancel.nth(1).isDisabled(), await cancel.nth(2).isDisabled()], [false, true]);
  // When the customer cancels the order, the app names the payment that can't be stopped any more.
  await button(page, 'Deny').click();
  await button(page, /^Cancel transfers?$/).click();
  await page.getByText('cannot be stopped').waitFor();
  await picture('ach-report-cancelled');
  await button(page, 'Close').click();
});

journey('a card’s transactions of thirty days are all listed', '/en/', async ({ page, picture }) => {
  await openReport(page, 'Card transactions', 'reader');
  await button(page, 'Search').click();
  await page.getByText('Please choose time period').waitFor();
  await button(page, 'Please Select').click();
  await page.getByRole('dialog').getByText('Shopping card').click();
  await chooseDay(page, 'From date', daysFromNow(-31));
  await chooseDay(page, 'To date', daysFromNow(0));
  await picture('card-search');
  await button(page, 'Search').click();
  await page.getByText('Date range must be less than 30 days').waitFor();
  await chooseDay(page, 'From date', daysFromNow(-30));
  await button(page, 'Search').click();
  await picture('card-transactions');
  const rows = await scrollThrough(page, /Card number/, 45);
  assert.equal(rows.size, 45);
  const times = [...rows].map((text) => {
    const [, day, time] = /date\D*(\d+ \w+ \d{4})\D*(\d\d:\d\d)/.exec(text) ?? [];
    return Date.parse(`${day} ${time}`);
  });
  assert.ok(
    times.every((time) => time <= (times[0] ?? 0)),
    'The newest is the first in sight.',
  );
  assert.ok([...rows].some((text) => text.includes('Unsuccessful')));
  await page
    .getByRole('button', { name: /Card number/ })
    .last()
    .click();
  await page.getByRole('heading', { name: 'Report', exact: true }).waitFor();
  await page.getByText('Source card').last().waitFor();
  await picture('card-transaction');
});

journey('large transfers are found by their date', '/en/', async ({ page, picture }) => {
  await openReport(page, 'RTGS');
  await page.getByText('160,000,000').waitFor();
  await button(page, 'Filter').click();
  await button(page, 'Search').click();
  await page.getByText('Please choose time period').waitFor();
  await chooseDay(page, 'From date', daysFromNow(-8));
  await chooseDay(page, 'To date', daysFromNow(-8));
  await button(page, 'Search').click();
  await page.getByText('160,000,000').waitFor({ state: 'detached' });
  const found = page.getByRole('button', { name: /Destination Iban number/ });
  await found.first().waitFor();
  assert.equal(await found.count(), 1);
  await found.click();
  await page.getByText('Satna transaction').waitFor();
  await page.getByText('Settled').last().waitFor();
  await picture('rtgs-detail');
});

journey(
  'a month’s receipts are loaded page by page, each with its receivers',
  '/en/',
  async ({ page, picture }) => {
    await openReport(page, 'Digital receipt');
    const rows = await scrollThrough(page, /transfer.*detail/s, 25);
    assert.equal(rows.size, 25);
    await button(page, 'Filter').click();
    await button(page, 'Clear').click();
    await button(page, 'Search').click();
    await page.getByText('Please choose time period').waitFor();
    await button(page, 'Back').click();
    const achTransfer = page.getByRole('button', { name: /^\W*ACH transfer/ });
    for (let swings = 0; swings < 30 && (await achTransfer.count()) === 0; swings++) {
      await page.mouse.move(200, 500);
      await page.mouse.wheel(0, -400);
      await page.waitForTimeout(200);
    }
    await achTransfer.last().click();
    await page.getByText('First cycle of ACH Transfer').first().waitFor();
    await page.getByText('Estimated transfer date').first().waitFor();
    await page.getByText('Destination', { exact: true }).waitFor();
    await picture('receipt');
  },
);

journey(
  'a report that couldn’t be loaded appears when the connection is back',
  '/en/',
  async ({ page, picture }) => {
    await logIn(page, 'demo');
    // A browser loads a screen's code when it is first opened, so open it while there is a connection.
    await page.getByText('Scheduled', { exact: true }).first().click();
    await page.getByText('School fees').waitFor();
    await returnHome(page);
    await page.context().setOffline(true);
    await page.getByText('Scheduled', { exact: true }).first().click();
    await page.getByRole('tab', { name: 'ACH' }).click();
    await page.getByText('Poor internet connection').last().waitFor();
    await picture('orders-offline');
    await button(page, 'Download').click();
    await page.getByText('There is no content for generating PDF').waitFor();
    await page.context().setOffline(false);
    await page.getByRole('button', { name: /Help for my parents/ }).waitFor();
  },
);

journey('payments are found by their receiver', '/en/', async ({ page, picture }) => {
  await openReport(page, 'Payment with institution Id');
  await button(page, 'Search').click();
  await page.getByText('Please select the institution').waitFor();
  await page.getByRole('button', { name: 'Institution', exact: true }).first().click();
  await page.getByText('Parto Khavar Company').click();
  await chooseDay(page, 'From date', daysFromNow(-100));
  await button(page, 'Search').click();
  await page.getByText('12,500,000 Rial').first().waitFor();
  assert.equal(await page.getByText('140500127').count(), 4);
  await picture('institution-payments');
  await button(page, 'Search').click();
  await page.locator('input[value="Parto Khavar Company"]').nth(1).waitFor();
  await picture('institution-search');
  await button(page, 'Back').click();
  await page.getByText('12,500,000 Rial').first().waitFor();
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});
