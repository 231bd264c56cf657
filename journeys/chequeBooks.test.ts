import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button, press } from './buttons';
import { logIn } from './logIn';
import { findPerson, holdCertificate } from './people';
import { scrollTo } from './scrollTo';
import { type Customer, journey } from './support';
import { countCalls } from './countCalls';

const SAVINGS = '120-810-4530217-1';

async function openMenu(page: Page, customer: string, menu: string, way: RegExp): Promise<void> {
  await logIn(page, customer);
  await page.getByText(menu, { exact: true }).first().click();
  await page.getByRole('button', { name: way }).click();
}

journey('a cheque is found among ten thousand', '/en/', async (customer) => {
  const { page, picture } = customer;
  await openMenu(page, 'many', 'Paper cheques', /^Cheque book/);
  await button(page, /10000 Sheet/).click();
  await page.getByRole('tab', { name: 'Usable 10000' }).waitFor();
  await picture('cheque-sheets');
  await button(page, 'Filter').click();
  await page.getByLabel('From amount').fill('2000');
  await page.getByLabel('To amount').fill('1000');
  await button(page, 'Search').click();
  await page.getByText('The start amount must be smaller than the end amount').waitFor();
  await page.getByLabel('From amount').fill('');
  await page.getByLabel('To amount').fill('');
  await page.getByLabel('Cheque Serial number').fill('0432');
  await picture('cheque-sheets-filter');
  await button(page, 'Search').click();
  await page.getByRole('tab', { name: 'Usable 11' }).click();
  await page.getByText('Serial: 04329').waitFor();
  await page.getByRole('tab', { name: /^Rejected/ }).click();
  await page.getByText('Nothing fits your filter').waitFor();
  await button(page, 'Filter').click();
  await button(page, 'Clear Form').click();
  await page.getByRole('tab', { name: 'Usable 10000' }).click();
  await page.getByText('Serial: 10000').waitFor();
  assert.equal(await countCalls(customer, 'cheque/sheets/list'), 1);
});

journey(
  'the cheques handed in for a deposit can be filtered and shared',
  '/en/',
  async ({ page, picture }) => {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await openMenu(page, 'demo', 'Paper cheques', /^Received cheque/);
    await button(page, new RegExp(SAVINGS)).click();
    await page.getByText('18,000,000 Rial').waitFor();
    await picture('deposited-cheques');
    await page.getByRole('tab', { name: 'Cashed' }).click();
    await page.getByText('No data to display').waitFor();
    await button(page, 'Filter').click();
    await page.getByLabel('To amount').fill('20000000');
    await button(page, 'Ascending').click();
    await button(page, 'Bank name').click();
    await page.getByRole('dialog').getByText('Zarvin Bank').click();
    await picture('deposited-cheques-filter');
    await button(page, 'Search').click();
    await page.getByText('52,000,000 Rial').waitFor({ state: 'detached' });
    await page.getByText('18,000,000 Rial').click();
    await page.getByText('Cheque Detail').waitFor();
    await picture('deposited-cheque');
    await button(page, 'Share').click();
    await page.getByText('Share Text').click();
    await page.waitForFunction(async () =>
      (await navigator.clipboard.readText()).startsWith(
        'Cheque details receipt\n\nSayadi number 4302177002200008\nBank name Zarvin Bank\n',
      ),
    );
  },
);

journey(
  'a cheque shows its status, and a blank one offers to write it',
  '/en/',
  async ({ page, picture }) => {
    await openMenu(page, 'demo', 'Paper cheques', /^Cheque book/);
    await button(page, /39 Sheet/).waitFor();
    await button(page, 'Filter').click();
    const filter = page.getByRole('dialog');
    await filter.waitFor();
    // Escape stands for the phone's back button.
    await page.keyboard.press('Escape');
    await filter.waitFor({ state: 'detached' });
    await button(page, 'Filter').click();
    await button(page, 'Issued Year').click();
    // The first year in this list is that of the newest cheque book.
    await page
      .getByRole('button', { name: /^20\d\d$/ })
      .first()
      .click();
    await button(page, 'Search').click();
    await button(page, /39 Sheet/).waitFor({ state: 'detached' });
    await picture('cheque-books');
    await button(page, 'Filter').click();
    await button(page, 'erase').click();
    await button(page, /39 Sheet/).click();
    await page.getByRole('tab', { name: /^Cashed/ }).click();
    await button(page, /4302177001300001/).click();
    await page.getByText('Show cheque detail').waitFor();
    await page.getByText('22,500,000').last().waitFor();
    await picture('cashed-sheet');
    await press(page, 'Back');
    await press(page, 'Back');
    await button(page, /24 Sheet/).click();
    await page.getByRole('tab', { name: 'Issued 1' }).click();
    await button(page, /4302177001100001/).click();
    await page.getByText('Show cheque detail').waitFor();
    await page.getByText('25,000,000').last().waitFor();
    await picture('written-sheet');
    await button(page, 'Cheque transfer inquiry').click();
    await page.getByText('Issuer', { exact: true }).waitFor();
    await picture('cheque-chain');
    await button(page, 'Back').click();
    await button(page, 'Back').click();
    await page.getByRole('tab', { name: /^Usable/ }).click();
    await scrollTo(button(page, /4302177001100002/));
    await button(page, /4302177001100002/).click();
    await page.getByText('Cheque sayadi code').waitFor();
    await picture('blank-sheet');
  },
);

journey(
  'received cheques that wait for an answer have a tab of their own',
  '/en/',
  async ({ page, picture }) => {
    await openMenu(page, 'demo', 'Digital cheques', /^Received cheque/);
    await page.getByRole('tab', { name: 'Waiting' }).click();
    await page.getByText('40,000,000 Rial').waitFor({ state: 'detached' });
    await picture('received-cheques');
    await button(page, /4302177002200001/).click();
    await page.getByText('85,000,000').last().waitFor();
    await picture('received-cheque');
  },
);

journey(
  'a lost cheque is blocked, but not one whose number also exists in another book',
  '/en/',
  async (customer) => {
    const { page, picture, control } = customer;
    await openMenu(page, 'demo', 'Paper cheques', /^Cheque book/);
    await button(page, /24 Sheet/).click();
    await button(page, 'Deposit cheque books').click();
    await button(page, /^Cheque book: 43021770011/).click();
    const block = async (sheet: string) => {
      const row = button(page, new RegExp(`Sheet serial number ${sheet}`));
      await scrollTo(row);
      await row.click();
      await picture(`paper-sheet-${sheet}`);
      await button(page, 'Block cheque').click();
      await page.getByRole('radio', { name: 'Lost' }).click();
      await picture('block-sheet');
      await button(page, 'Block').click();
    };
    await block('00012');
    await page.getByText(/^Another cheque book of this deposit/).waitFor();
    await picture('mistakable-sheet');
    assert.deepEqual(await control('cheques'), {});
    await button(page, 'Cancel').click();
    // The bank blocks the cheque, but its answer gets lost.
    await control('fault', { path: 'cheque/sheets/block', kind: 'executed', delay: 100 });
    await block('00002');
    await page.getByText('Blocked from internet bank').last().waitFor();
    await picture('blocked-sheet');
    const { 4302177001100002: blocked } = await control<Record<string, object>>('cheques');
    assert.deepEqual(blocked, { status: 'INTERBANK_BLOCK' });
  },
);

journey(
  'the form for a cheque’s note doesn’t open if its number also exists in another book',
  '/en/',
  async ({ page, picture }) => {
    await openMenu(page, 'demo', 'Paper cheques', /^Cheque book/);
    await button(page, /24 Sheet/).click();
    await button(page, 'Deposit cheque books').click();
    await button(page, /^Cheque book: 43021770013/).click();
    const edit = async (sheet: string) => {
      const row = button(page, new RegExp(`Sheet serial number ${sheet}`));
      await scrollTo(row);
      await row.click();
      await press(page, 'Edit');
    };
    await edit('00010');
    await page.getByText(/^Another cheque book of this deposit/).waitFor();
    await picture('mistakable-note');
    await edit('00030');
    await page.getByText('Complete the form').waitFor();
  },
);

async function orderBook({ page, picture }: Customer): Promise<void> {
  await openMenu(page, 'demo', 'Paper cheques', /^Cheque book/);
  await picture('paper-books');
  await button(page, 'New cheque book request').click();
  await button(page, 'Branch').click();
  await page.getByText('Vanak branch').click();
  await page.getByText('Please Select').last().click();
  await page.getByRole('dialog').getByText('131-100-7718204-1').click();
  await button(page, '25 Sheet').click();
  await picture('order-book');
  await button(page, 'Confirm').click();
}

journey('a cheque book is ordered, and “Back” doesn’t return to the form', '/en/', async (customer) => {
  const { page, control } = customer;
  await orderBook(customer);
  await page.getByText('Register request confirmed').waitFor();
  const ordered = Object.values(await control<Record<string, object>>('cheques'));
  assert.deepEqual(ordered, [{ deposit: '131-100-7718204-1', sheets: 25 }]);
  await button(page, /^Cheque book/).waitFor();
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

journey(
  'an ordered cheque book is looked up among those of its deposit if the bank’s answer gets lost',
  '/en/',
  async (customer) => {
    const { page, picture, control } = customer;
    await control('fault', { path: 'cheque/register', kind: 'executed', delay: 100 });
    await orderBook(customer);
    await page.getByText('Once it is issued, you will see it under').waitFor();
    await picture('unknown-book');
    await button(page, 'Deposit cheque books').click();
    await button(page, /^Cheque book: 43021770011/).waitFor();
  },
);

journey('cheque books keep the order that the customer has chosen', '/en/', async ({ page, picture }) => {
  await openMenu(page, 'demo', 'Paper cheques', /^Cheque book/);
  const readFirst = () => page.getByRole('button', { name: /131-100-7718204-1/ }).first();
  await readFirst().getByText('25 Sheet').waitFor();
  await press(page, 'Sort cheque books');
  await press(page, 'I understood');
  // Playwright waits here until the closing sheet no longer covers the rows.
  await page.getByText('43021770013').last().hover();
  const [first, second] = await Promise.all(
    ['43021770011', '43021770013'].map((book) => page.getByText(book).last().boundingBox()),
  );
  assert.ok(first && second);
  await page.mouse.move(second.x + 5, second.y + 5);
  await page.mouse.down();
  await page.waitForTimeout(400);
  await page.mouse.move(first.x + 5, first.y - 40, { steps: 10 });
  await page.waitForTimeout(400);
  await page.mouse.up();
  await page.waitForTimeout(400);
  await picture('cheque-books-sorted');
  await press(page, 'Save Changes');
  await readFirst().getByText('50 Sheet').waitFor();
});

journey(
  'the form for a cheque opens only on the page where it was asked for, even if the bank is slow',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    await openMenu(page, 'demo', 'Paper cheques', /^Cheque book/);
    await button(page, /24 Sheet/).click();
    await button(page, 'Deposit cheque books').click();
    await holdCertificate(customer, await findPerson(customer, 'demo'));
    await button(page, /^Cheque book: 43021770012/).click();
    const row = button(page, /Sheet serial number 00001/);
    await scrollTo(row);
    await row.click();
    await control('fault', { path: 'digitalSignature/certificateAuthorityMap', kind: 'late', delay: 1500 });
    await press(page, 'Register');
    await page.waitForTimeout(300);
    // Escape stands for the phone's back button.
    await page.keyboard.press('Escape');
    await page.getByLabel('Cheque amount').waitFor();
    await button(page, 'Back').click();
    await row.waitFor();
  },
);
