import type { Browser, Page } from 'playwright-core';
import { logIn } from '../journeys/logIn';
import { PHONE, slowDown } from './phone';

export interface Sheets {
  /** Milliseconds on a slow phone from the tap on a cheque book until its sheets are shown. */
  readonly opening: number;
  /** Milliseconds from choosing another status until the cheque book's sheets with that status are shown. */
  readonly choosing: number;
}

async function time(work: () => Promise<void>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

const chooseTag = async (page: Page, name: RegExp, found: string): Promise<void> => {
  await page.getByRole('tab', { name }).click();
  await page.getByText(found).first().waitFor();
};

/** Measures how fast the customer's first paper cheque book opens and is filtered. */
export async function measureSheets(browser: Browser, url: string, customer: string): Promise<Sheets> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.goto(`${url}/en/`);
  await logIn(page, customer);
  await page.getByText('Paper cheques', { exact: true }).first().click();
  await page.getByRole('button', { name: /Cheque book and register/ }).click();
  const book = page.getByRole('button', { name: /Usable Sheet/ }).first();
  await book.waitFor();
  await page.waitForLoadState('networkidle');
  await slowDown(page);
  const opening = await time(async () => {
    await book.click();
    await page.getByText('Sayad:').first().waitFor();
  });
  const choosing = await time(async () => {
    await chooseTag(page, /^Hold/, 'There is no information to display');
    await chooseTag(page, /^Usable/, 'Sayad:');
  });
  await context.close();
  return { opening, choosing };
}
