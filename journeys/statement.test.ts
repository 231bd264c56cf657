import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './support';
import { logIn, openLogin } from './logIn';

interface Logged {
  readonly url: string;
}

const REFUSAL = 'This operation is not available at the moment';

const WITHDRAWAL = /−\s[\d,]+/;

async function openStatement(page: Page, customer = 'demo'): Promise<void> {
  await logIn(page, customer);
  await page.getByRole('button', { name: 'Bank Statement' }).click();
  await page.getByText(WITHDRAWAL).first().waitFor();
}

journey(
  'a statement is filtered, and a transaction keeps its note',
  '/en/',
  async ({ page, control, picture }) => {
    await openStatement(page);
    // The heading has the focus, so screen readers and the Tab key begin there.
    await page.getByRole('heading', { name: 'Bank Statement' }).and(page.locator(':focus')).waitFor();
    await picture('statement');
    await page.getByRole('button', { name: 'Filter' }).click();
    await page.getByRole('button', { name: 'Deposit', exact: true }).click();
    await page.getByRole('textbox', { name: 'From amount' }).fill('500000000');
    await picture('statement-filter');
    await page.getByRole('button', { name: 'Search' }).click();
    await page.getByText(WITHDRAWAL).first().waitFor({ state: 'detached' });

    await page.getByText('Monthly salary').first().click();
    await page.getByText('Balance after transaction').waitFor();
    await page.getByRole('button', { name: 'Note', exact: true }).click();
    await page.getByRole('textbox', { name: 'Note' }).fill('For the roof');
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await page.getByText('Note entered successfully').waitFor();
    await page.goBack();
    await page.getByText('Balance after transaction').waitFor({ state: 'detached' });
    await page.getByText('Monthly salary').first().click();
    await page.getByText('For the roof').waitFor();

    const log = await control<readonly Logged[]>('log');
    assert.equal(log.filter(({ url }) => url.includes('transactions/note')).length, 1);
  },
);

journey(
  'a statement becomes a PDF file, or the customer is told why not',
  '/en/',
  async ({ page, control }) => {
    await openStatement(page);
    const files: string[] = [];
    page.on('popup', (popup) => files.push(popup.url()));
    page.on('download', (download) => files.push(download.url()));
    const ask = async () => {
      await page.getByRole('button', { name: 'Download' }).click();
      await page.getByText('Creating PDF for last 30 days').waitFor();
    };

    const path = 'deposit/transactions/pdf';
    await control('fault', { path, kind: 'refuse', key: 'service_error', times: 1 });
    await ask();
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText(REFUSAL).waitFor();
    assert.deepEqual(files, []);

    await ask();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await page.getByText('Creating PDF for last 30 days').waitFor({ state: 'detached' });

    await control('fault', { path, kind: 'late', delay: 1000, times: 1 });
    await ask();
    const file = Promise.race([page.waitForEvent('popup'), page.waitForEvent('download')]);
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText('Generating PDF...').waitFor();
    await file;
    assert.match(files[0] ?? '', /^(blob:|about:blank)/);

    // The statement's PDF file must be deleted at the app's next start, since somebody else may use the phone by then.
    const countPapers = () =>
      page.evaluate(async () => {
        const stores = await Promise.all((await caches.keys()).map((name) => caches.open(name)));
        const files = (await Promise.all(stores.map((store) => store.keys()))).flat();
        return files.filter(({ url }) => url.includes('/files/export_pdf/')).length;
      });
    assert.equal(await countPapers(), 1);
    await page.reload();
    await openLogin(page);
    for (let tries = 0; tries < 20 && (await countPapers()) > 0; tries++) await page.waitForTimeout(100);
    assert.equal(await countPapers(), 0);
  },
);
