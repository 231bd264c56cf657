import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { TestClient } from '../demo-bank/testClient';
import { logIn, returnHome } from './logIn';
import { journey } from './support';

interface Book {
  readonly contacts: readonly { readonly id: number; readonly firstName: string }[];
}

const CARD = '6219861034567890';
const IBAN = '030560849010400001263570';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

/** Adds a number in the sheet. The page below has a button with the same name as the sheet's. */
async function addInfo(page: Page, kind: string, title: string, [label, value]: [string, string]) {
  await button(page, 'Add banking information').click();
  const sheet = page.getByRole('dialog', { name: 'Add banking information' });
  await sheet.getByRole('radio', { name: kind }).click();
  await sheet.getByLabel('Title').fill(title);
  await sheet.getByLabel(label).fill(value);
  await sheet.getByRole('button', { name: 'Confirm' }).click();
  await sheet.waitFor({ state: 'detached' });
}

journey('a contact is added, paid, changed and deleted', '/en/', async (customer) => {
  const { page, picture } = customer;
  await logIn(page, 'demo');
  await page.getByText('Contacts', { exact: true }).first().click();
  await page.getByText('Maryam Sadeghi').waitFor();
  assert.deepEqual(await page.getByText(/^Par/).allInnerTexts(), ['Parisa Kazemi', 'Parto Khavar Company']);

  await button(page, 'Add').click();
  await page.getByLabel('Name', { exact: true }).fill('Zahra');
  await button(page, 'Confirm').click();
  await page.getByText('Please enter banking information').waitFor();
  await addInfo(page, 'Card', 'Salary', ['Card number', CARD]);
  await picture('contact-new');
  await button(page, 'Confirm').click();
  await page.getByText('Register contact confirmed').waitFor();
  await page.getByRole('heading', { name: 'Z', exact: true }).waitFor();
  await picture('contacts');

  // The new contact is offered as the receiver of a transfer.
  await returnHome(page);
  await page.getByText('Transfer', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Card to Card' }).click();
  await page.getByLabel('The destination card').waitFor();
  await button(page, 'Contacts').click();
  await page.getByRole('dialog').getByText('Zahra').click();
  await page.locator('input[value^="6219"]').first().waitFor();
  await picture('contact-offered');
  await returnHome(page);

  await page.getByText('Contacts', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Zahra' }).click();
  await addInfo(page, 'Iban', 'Savings', ['Iban number', `IR${IBAN}`]);
  await page.getByText('Register bank information confirmed').waitFor();
  await picture('contact');
  await page.getByText(`IR${IBAN}`).click();
  await page.getByText('Iban number saved in memory').waitFor();
  await button(page, 'Remove Salary').click();
  await page.getByText('Are you sure you want to delete banking information?').waitFor();
  await picture('contact-remove');
  await button(page, 'Remove').click();
  await page.getByText('Delete bank information confirmed').waitFor();
  await page.getByText('Salary').waitFor({ state: 'detached' });

  // A contact without numbers stays in the list. The journey deletes her further below.
  await button(page, 'Edit').click();
  await button(page, 'Remove Savings').click();
  await button(page, 'Confirm').click();
  await page.getByText('Save contact confirmed').waitFor();
  await page.getByText('Savings').waitFor({ state: 'detached' });
  await picture('contact-without-numbers');

  await button(page, 'Remove').click();
  await page.getByText('Are you sure you want to delete Zahra from your contact list?').waitFor();
  await button(page, 'Remove').click();
  await page.getByText('The contact was removed from the list').waitFor();
  await page.getByRole('button', { name: 'Zahra' }).waitFor({ state: 'detached' });
  await page.getByText('Maryam Sadeghi').waitFor();
});

for (const [loss, fault] of [
  ['when the bank has saved it', { kind: 'executed', delay: 100 }],
  ['when the browser has sent it twice by itself', { kind: 'cut' }],
] as const) {
  journey(
    `if the bank’s answer about a new contact gets lost, the next try changes it instead of adding another, ${loss}`,
    '/en/',
    async (customer) => {
      const { page, control } = customer;
      await logIn(page, 'demo');
      await page.getByText('Contacts', { exact: true }).first().click();
      await button(page, 'Add').click();
      await page.getByLabel('Name', { exact: true }).fill('Zahra');
      await addInfo(page, 'Card', 'Salary', ['Card number', CARD]);
      await control('fault', { path: 'contact/save', ...fault });
      await button(page, 'Confirm').click();
      await page.getByRole('alert').waitFor();
      await page.getByLabel('Name', { exact: true }).fill('Zohreh');
      await button(page, 'Confirm').click();
      await page.getByText('Register contact confirmed').waitFor();
      await page.getByText('Zohreh').waitFor();
      assert.equal(await page.getByText('Zahra').count(), 0);
    },
  );
}

journey('changes to a contact survive a poor connection', '/en/', async (customer) => {
  const { page, control } = customer;
  await logIn(page, 'demo');
  await page.getByText('Contacts', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Maryam Sadeghi' }).click();
  await control('fault', { path: 'contact/save', kind: 'silent', delay: 100 });
  await addInfo(page, 'Card', 'Salary', ['Card number', CARD]);
  await page.getByRole('alert').waitFor();
  await button(page, 'Add banking information').click();
  assert.equal(await page.getByLabel('Title').last().inputValue(), 'Salary');
  await button(page, 'Confirm').click();
  await page.getByText('Register bank information confirmed').waitFor();

  const remove = async () => {
    await page.getByRole('button', { name: 'Remove', exact: true }).first().click();
    await page.getByText(/Are you sure you want to delete Maryam/).waitFor();
    await button(page, 'Remove').click();
  };
  await control('fault', { path: 'contact/save', kind: 'executed', delay: 100 });
  await remove();
  await page.getByText('we cannot tell whether your change was saved').waitFor();
  await remove();
  await page.getByText('The contact was removed from the list').waitFor();

  // The customer starts a search while the contacts are still reloading. When they arrive, the search must go on.
  await page.getByRole('button', { name: 'Parisa Kazemi' }).click();
  await button(page, 'Edit').waitFor();
  await control('fault', { path: 'contact/list', kind: 'late', delay: 1500 });
  await button(page, 'Back').click();
  await button(page, 'Search').click();
  const search = page.getByPlaceholder('Search contacts');
  await search.fill('Par');
  await page.waitForTimeout(2000);
  assert.equal(await search.inputValue(), 'Par');
});

journey(
  'changes to a contact from another phone are kept, and deleted contacts don’t come back',
  '/en/',
  async (customer) => {
    const { page, app, picture } = customer;
    const other = new TestClient(Number(new URL(app.url).port), app.bank.publicKeyBase64);
    await other.logIn('demo');
    await logIn(page, 'demo');
    await page.getByText('Contacts', { exact: true }).first().click();
    await page.getByRole('button', { name: 'Parisa Kazemi' }).click();
    await button(page, 'Edit').click();
    await page.getByLabel('Name', { exact: true }).fill('Pari');
    const readBook = async () => (await other.post<Book>('contact/list', { length: 100 })).data.contacts;
    const contacts = await readBook();
    const contactId = String(contacts.find(({ firstName }) => firstName === 'Parisa')?.id);
    const found = { title: 'Found', contactInfoType: 'CARD', value: CARD };
    await other.post('contact/save', { name: 'Parisa', contactId, contactInfos: [found] });
    await button(page, 'Confirm').click();
    await page.getByText('Save contact confirmed').waitFor();
    await page.getByText('Found').waitFor();

    await other.post('contact/save', { name: 'Pari', contactId });
    await addInfo(page, 'Iban', 'Savings', ['Iban number', `IR${IBAN}`]);
    await page.getByText('removed on another device').waitFor();
    await page.getByText('Savings').last().waitFor();
    await picture('contact-removed-elsewhere');
    assert.equal((await readBook()).length, contacts.length - 1);
    await button(page, 'Confirm').click();
    await page.getByText('Register contact confirmed').waitFor();
    await page.getByText('Pari', { exact: true }).last().waitFor();
    assert.equal((await readBook()).length, contacts.length);
  },
);
