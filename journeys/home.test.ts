import assert from 'node:assert/strict';
import { journey } from './support';
import { logIn } from './logIn';
import { readBalances } from './readBalances';

const DAILY = '120-800-4530217-1';
const SAVINGS = '120-810-4530217-1';

journey(
  'the home page shows the right balance, and the account that the customer chose last',
  '/en/',
  async (customer) => {
    const { page, picture } = customer;
    const balances = await readBalances(customer, DAILY, SAVINGS);
    const [daily = '', savings = ''] = balances.map((balance) => balance.toLocaleString('en'));
    const shown = page.getByRole('button', { name: 'Hide balance' });
    const seeBalance = (balance: string) => shown.getByText(balance, { exact: true }).waitFor();

    await logIn(page, 'demo');
    await page.getByText(DAILY).waitFor();
    await seeBalance(daily);
    await picture('home');

    await page.getByText(DAILY).click();
    await page.getByText(SAVINGS).click();
    await seeBalance(savings);

    await shown.click();
    await page.getByLabel('Show balance').waitFor();
    await page.getByText(savings, { exact: true }).filter({ visible: true }).waitFor({ state: 'detached' });

    await page.reload();
    await logIn(page, 'demo');
    await seeBalance(savings);
  },
);

journey('if the bank refuses the list of accounts, “Try again” loads it', '/', async ({ page, control }) => {
  await control('fault', { path: 'deposit/list', kind: 'refuse', key: 'general_error', times: 1 });
  await logIn(page, 'demo');
  await page.getByText('دریافت اطلاعات انجام نشد.').waitFor();
  await page.getByRole('button', { name: 'تلاش مجدد' }).click();
  await page.getByText('۱۲۰-۸۰۰-۴۵۳۰۲۱۷-۱').waitFor();
});

journey('a customer without accounts is told so', '/en/', async ({ page }) => {
  await logIn(page, 'empty');
  await page.getByText('There is no item to show').waitFor();
  assert.equal(await page.getByRole('button', { name: 'Try again' }).count(), 0);
});

journey(
  'a menu that is opening can’t be touched yet, so that a tap meant for the page below does no harm',
  '/en/',
  async ({ page }) => {
    await logIn(page, 'demo');
    const row = 'Show my cheque books';
    const isReached = page.evaluate(
      (text) =>
        new Promise<boolean>((resolve) => {
          const observer = new MutationObserver(() => {
            const buttons = [...document.querySelectorAll('[role=button]')];
            const found = buttons.find((one) => one.textContent?.includes(text));
            if (!found) return;
            observer.disconnect();
            const { x, y, width, height } = found.getBoundingClientRect();
            resolve(found.contains(document.elementFromPoint(x + width / 2, y + height / 2)));
          });
          observer.observe(document.body, { childList: true, subtree: true });
        }),
      row,
    );
    await page.getByRole('button', { name: 'Paper cheques' }).click();
    assert.equal(await isReached, false);
    await page.getByRole('button', { name: row }).click();
    await page.getByRole('heading', { name: 'Cheque book' }).waitFor();
  },
);

journey('a sheet that is closing can’t be touched any more', '/en/', async ({ page }) => {
  await logIn(page, 'demo');
  await page.getByRole('button', { name: 'Transfer' }).first().click();
  const row = page.getByRole('button', { name: 'Card to Card' });
  // Playwright waits here until the row has stopped moving.
  await row.click({ trial: true });
  const isReached = await row.evaluate(async (button) => {
    const { x, y, width, height } = button.getBoundingClientRect();
    window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    await new Promise(requestAnimationFrame);
    return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
  assert.equal(isReached, false);
});
