import assert from 'node:assert/strict';
import { jalaaliMonthLength, toGregorian, toJalaali } from 'jalaali-js';
import type { Page } from 'playwright-core';
import { moveClock } from './anotherDay';
import { button } from './buttons';
import { chooseDay, daysFromNow } from './chooseDay';
import { confirmButton, logIn, PASSWORD, passwordField, returnHome } from './logIn';
import { readBalances } from './readBalances';
import { type Customer, journey } from './support';

/** A deposit that gets no other payments in the days to come. */
const TRAVEL = '131-810-7718204-2';
const MILLION = 1_000_000;

const DAY = 86_400_000;
/** The number of the last Persian month with 31 days. */
const SHAHRIVAR = 6;

/**
 * The last day of the next Shahrivar that ends at least a month from now, or of the month that is `later` months after
 * it.
 */
function endOfMonth(later: number): Date {
  const { jy, jm } = toJalaali(new Date(Date.now() + 30 * DAY));
  const months = (jm > SHAHRIVAR ? jy + 1 : jy) * 12 + SHAHRIVAR - 1 + later;
  const [year, month] = [Math.floor(months / 12), (months % 12) + 1];
  const { gy, gm, gd } = toGregorian(year, month, jalaaliMonthLength(year, month));
  return new Date(gy, gm - 1, gd);
}

async function openScheduled(page: Page, entry: string): Promise<void> {
  await page.getByText('Transfer', { exact: true }).first().click();
  await button(page, 'Auto Transfer').click();
  await button(page, entry).click();
}

/** Opens the form for a scheduled transfer and types its amount. */
async function beginSchedule(page: Page): Promise<void> {
  await logIn(page, 'demo');
  await openScheduled(page, 'Submit automated transfer');
  await page
    .getByLabel('Amount', { exact: true })
    .last()
    .fill(String(5 * MILLION));
}

journey(
  'a transfer is scheduled by Persian months, carried out on its days, and cancelled',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    await beginSchedule(page);
    await picture('schedule-amount');
    await button(page, 'Continue').click();
    await page.getByText('Travel').last().click();
    await button(page, 'Transfers Schedule').click();
    await button(page, 'Continue').click();
    await page.getByText('Please fill in all the blank fields').waitFor();
    await page.getByRole('textbox', { name: 'Title' }).fill('Rent');
    await chooseDay(page, 'Date for starting transfer', endOfMonth(0));
    await button(page, 'Count of months').click();
    const wheel = page.getByRole('slider', { name: 'Count of months' });
    for (let months = 1; months < 8; months++) await wheel.press('ArrowDown');
    await page.locator('[role=slider][aria-valuetext="8 Month(s)"]').waitFor();
    await picture('schedule-count');
    await button(page, 'Submit').click();
    await picture('schedule');
    await button(page, 'Continue').click();
    const dates = page.getByText(/day - \d\d\s\w+\s20\d\d/);
    await dates.first().waitFor();
    await picture('schedule-dates');
    assert.deepEqual(
      (await dates.allInnerTexts()).map((text) => text.replaceAll('\u00a0', ' ').split(' - ')[1]),
      Array.from({ length: 8 }, (_, later) =>
        endOfMonth(later).toLocaleDateString('en-GB', { day: '2-digit', month: 'long', year: 'numeric' }),
      ),
    );
    await button(page, 'Remove 8').click();
    // A second press within this time would count as the second half of a double tap.
    await page.waitForTimeout(400);
    await button(page, 'Remove 3').click();
    await button(page, 'Confirm and Continue').click();
    await page.getByText('6 time(s)').waitFor();
    await picture('schedule-source');
    await button(page, 'Continue').click();
    await page.getByRole('dialog').getByText('Rent', { exact: true }).last().click();
    await button(page, 'Continue').click();
    await page.getByText('Amount of each transfer, 6 in all').waitFor();
    await picture('schedule-payment');
    await button(page, 'Submit automated transfer').click();
    await page.getByText(endOfMonth(6).toLocaleDateString('sv').replaceAll('-', '/')).waitFor();
    assert.equal(await page.getByText(/^20\d\d\/\d\d\/\d\d$/).count(), 6);
    await picture('schedule-receipt');
    await returnHome(page);

    const read = async () => (await readBalances(customer, TRAVEL))[0] ?? NaN;
    const before = await read();
    await control('clock', { days: Math.ceil((endOfMonth(1).getTime() - Date.now()) / DAY) + 3 });
    assert.equal((await read()) - before, 2 * 5 * MILLION);

    await openScheduled(page, 'Auto Transfer Report Item Detail');
    const rent = page.getByRole('button', { name: /Rent.*In Progress.*6 time\(s\)/s });
    await rent.click();
    await page.getByText('FINISHED').first().waitFor();
    assert.equal(await page.getByText('FINISHED').count(), 2);
    await picture('schedule-detail');
    await button(page, 'Deny').click();
    await picture('schedule-cancel');
    // After the first tap, "Close" takes the button's place. The second half of a double tap must not press it.
    await button(page, /^Cancel transfers?$/).dblclick({ delay: 60 });
    await page.waitForTimeout(500);
    await page.getByText('Operation canceled successfully').waitFor();
    await picture('schedule-cancelled');
    await button(page, 'Close').click();
    await page.getByText('Operation canceled successfully').waitFor({ state: 'detached' });
    await page.getByRole('heading', { name: 'Automated Transfer' }).last().waitFor();
    await rent.waitFor({ state: 'detached' });

    await button(page, 'Filter').click();
    await button(page, 'Status').click();
    await page.getByText('Finished', { exact: true }).last().click();
    await button(page, 'Search').click();
    await page.getByRole('button', { name: /Rent.*Finished/s }).click();
    await page.getByText('CANCELED').first().waitFor();
    assert.ok(await button(page, 'Deny').isDisabled());
    await control('clock', { days: 200 });
    assert.equal((await read()) - before, 2 * 5 * MILLION);
  },
);

journey(
  'if the bank’s answer gets lost, the app finds out that a schedule was saved, or cancelled',
  '/en/',
  async ({ page, control, picture }) => {
    await beginSchedule(page);
    await button(page, 'Continue').click();
    await page.getByRole('tab', { name: 'IBAN' }).click();
    await page.getByLabel('The destination IBAN').fill('030560849010400001263570');
    await page.getByText('Maryam Sadeghi', { exact: true }).waitFor();
    await button(page, 'Continue').click();
    await button(page, 'Transfers Schedule').click();
    await page.getByRole('textbox', { name: 'Title' }).fill('Piano lessons');
    await chooseDay(page, 'Date for starting transfer', daysFromNow(2));
    await button(page, 'Count of months').click();
    await button(page, 'Submit').click();
    await button(page, 'Continue').click();
    await button(page, 'Confirm and Continue').click();
    await page.getByText('1 time(s)').waitFor();
    // A customer who goes back to correct something finds his schedule unchanged.
    await button(page, 'Back').click();
    await page.getByText('1 time(s)').waitFor({ state: 'detached' });
    await button(page, 'Continue').click();
    await page.getByText('1 time(s)').waitFor();
    await button(page, 'Continue').click();
    await page.getByRole('dialog').getByText('Rent', { exact: true }).last().click();
    await button(page, 'Continue').click();
    await page.getByText('Commission of each transfer').waitFor();
    await control('fault', {
      path: 'transfers/depositToIban/ach/autoTransfer',
      kind: 'executed',
      delay: 300,
    });
    await button(page, 'Submit automated transfer').click();
    // The app has found the schedule at the bank, and shows its receipt.
    await button(page, 'Share').waitFor();
    await picture('schedule-found');
    await returnHome(page);
    await openScheduled(page, 'Auto Transfer Report Item Detail');
    await page.getByRole('tab', { name: 'ACH' }).click();
    await page.getByRole('button', { name: /Piano lessons/ }).click();
    await button(page, 'Deny').click();
    const path = 'transfers/ach/cancel';
    await control('fault', { path, kind: 'silent', delay: 300 });
    await button(page, /^Cancel transfers?$/).click();
    await page.getByText('The bank has not received this').waitFor();
    await control('fault', { path, kind: 'executed', delay: 300 });
    await button(page, /^Cancel transfers?$/).click();
    await page.getByText('Operation canceled successfully').waitFor();
  },
);

/** Goes as far as the list of days of a weekly transfer that begins tomorrow. */
async function planWeeks({ page }: Customer, weeks: number): Promise<void> {
  await beginSchedule(page);
  await button(page, 'Continue').click();
  await page.getByText('Travel').last().click();
  await button(page, 'Transfers Schedule').click();
  await page.getByRole('textbox', { name: 'Title' }).fill('Savings');
  await page.getByText('Weekly', { exact: true }).click();
  await chooseDay(page, 'Date for starting transfer', daysFromNow(1));
  await button(page, 'Count of weeks').click();
  const wheel = page.getByRole('slider', { name: 'Count of weeks' });
  for (let week = 1; week < weeks; week++) await wheel.press('ArrowDown');
  await page.locator(`[role=slider][aria-valuetext="${weeks} Week(s)"]`).waitFor();
  await button(page, 'Submit').click();
  await button(page, 'Continue').click();
  await button(page, 'Remove 1').waitFor();
}

journey(
  'a double tap removes only one day from a schedule, and a schedule can’t begin on a day that has passed',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    await planWeeks(customer, 4);
    await button(page, 'Remove 3').dblclick({ delay: 60 });
    await page.waitForTimeout(500);
    assert.equal(await page.getByRole('button', { name: /^Remove \d/ }).count(), 3);
    await button(page, 'Confirm and Continue').click();
    await page.getByText('3 time(s)').waitFor();
    await button(page, 'Continue').click();
    await page.getByRole('dialog').getByText('Rent', { exact: true }).last().click();
    await button(page, 'Continue').click();
    const submit = button(page, 'Submit automated transfer');
    await submit.waitFor();
    // Midnight passes, so the schedule would begin today.
    await control('clock', { days: 1 });
    await page.evaluate(moveClock, DAY);
    await submit.click();
    await page.getByText('Start Date cannot be today or past').waitFor();
    await picture('schedule-begun');
  },
);

const TOLD_AFTER_LOGIN =
  'a payment that was made while its schedule was being cancelled is reported, even after a new login';

journey(TOLD_AFTER_LOGIN, '/en/', async (customer) => {
  const { page, control, picture } = customer;
  await planWeeks(customer, 3);
  await button(page, 'Confirm and Continue').click();
  await button(page, 'Continue').click();
  await page.getByRole('dialog').getByText('Rent', { exact: true }).last().click();
  await button(page, 'Continue').click();
  await button(page, 'Submit automated transfer').click();
  await page.getByRole('button', { name: 'Share' }).waitFor();
  await returnHome(page);
  await openScheduled(page, 'Auto Transfer Report Item Detail');
  await page.getByRole('button', { name: /Savings.*3 time\(s\)/s }).click();
  await button(page, 'Deny').click();
  await control('clock', { days: 2 });
  // The bank's answer gets lost, and the session expires at the same time. The new login closes the sheet.
  await control('fault', { path: 'transfers/continuous/disable', kind: 'executed', delay: 1000 });
  await button(page, /^Cancel transfers?$/).click();
  while (!JSON.stringify(await control('log')).includes('continuous/disable')) await page.waitForTimeout(50);
  await control('session/expire', {});
  await passwordField(page).last().fill(PASSWORD);
  await confirmButton(page).last().click();
  await page.getByText('Operation canceled successfully').waitFor();
  await page.getByText('cannot be stopped').waitFor();
  await picture('schedule-paid-meanwhile');
  await button(page, 'Close').click();
  await page.getByRole('button', { name: /Savings.*3 time\(s\)/s }).waitFor({ state: 'detached' });
  await page.getByRole('heading', { name: 'Automated Transfer' }).last().waitFor();
});
