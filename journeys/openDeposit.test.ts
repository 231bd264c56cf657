import assert from 'node:assert/strict';
import { confirmButton, fillLogin, logIn, waitForHome } from './logIn';
import { readCode } from './readCode';
import { journey } from './support';
import { button } from './buttons';

journey('a deposit without a minimum amount can be opened without any payment', '/en/', async (customer) => {
  const { page, control, picture } = customer;
  await logIn(page, 'demo');
  await page.getByRole('tab', { name: 'Card & Deposit' }).click();
  await page.getByRole('tab', { name: 'Deposits' }).click();
  await page.getByRole('button', { name: 'More' }).first().click();
  await page.getByText('Inaugurate Deposit').click();
  await page.getByText('Interest-free charity savings').click();
  await button(page, 'I agree').click();
  await button(page, 'Branch').click();
  await page.getByText('Vanak branch').click();
  await button(page, 'Select Signature').click();
  await page.getByRole('dialog').getByRole('button').last().click();
  await picture('deposit-for-nothing');
  await button(page, 'Confirm').click();
  await page.getByText('Confirmation Of Deposit').waitFor();
  await button(page, 'Confirm').click();
  await page
    .getByText(/^\W*120-815-\d{7}-1\W*$/)
    .last()
    .waitFor();
  assert.deepEqual(await control('moves'), {});
});

journey(
  'a deposit is opened with an SMS code, and appears in the list at once',
  '/en/',
  async ({ page, control, picture }) => {
    const read = (text: string | RegExp) => page.getByText(text).last().waitFor();
    const ticket = page.getByLabel('Security ticket').last();
    await fillLogin(page, 'ticket');
    await confirmButton(page).click();
    await ticket.fill(await readCode({ page, control }));
    await confirmButton(page).last().click();
    await waitForHome(page);
    const seeDashboard = async () => {
      await page.getByRole('tab', { name: 'Dashboard' }).click();
      await page.getByText('Show more').waitFor();
    };
    await seeDashboard();
    await page.getByRole('tab', { name: 'Card & Deposit' }).click();
    await page.getByRole('tab', { name: 'Deposits' }).click();
    const deposits = page.getByRole('group', { name: 'Deposits' });
    await deposits.waitFor();
    await page.getByRole('button', { name: 'More' }).first().click();
    await page.getByText('Inaugurate Deposit').click();

    await page.getByText('Interest-free savings - 810').waitFor();
    assert.equal(await page.getByText('Managed funds').count(), 0);
    const inDollars = page.getByText('One year in dollars').locator('..');
    await inDollars.getByText(/^You need a deposit in USD/).waitFor();
    await page.getByRole('tab', { name: 'Long term deposit', exact: true }).click();
    await page.getByRole('button', { name: 'Currency' }).last().click();
    await page.getByRole('dialog').getByText('Rial').click();
    await page.getByText('One year in dollars').waitFor({ state: 'detached' });
    await picture('deposit-products');
    await page.getByText('One year - 850').click();
    await button(page, 'I agree').click();

    const amount = page.getByRole('textbox', { name: 'Amount' });
    await amount.fill('9000000');
    await button(page, 'Confirm').click();
    await read('Amount is less than minimum applicable amount');
    await amount.fill('12000000');
    await button(page, 'Confirm').click();
    await read('Please complete all the fields related to opening a deposit.');
    await button(page, 'Branch').click();
    await page.getByText('Vanak branch').click();
    await page.getByText('Please Select').first().click();
    await page.getByRole('dialog').getByText('Everyday').click();
    await button(page, 'Choose the day of deposit interest').click();
    await button(page, 'Confirm').click();
    await read('Selected signature');
    await picture('deposit-form');
    await button(page, 'Confirm').click();

    await read('12,000,000');
    await picture('deposit-confirm');
    await button(page, 'Confirm').click();
    await read('Execute the request');
    await button(page, 'Done').click();
    await read('The ticket input should not be empty');
    // The first code was for the login, the second one is for the deposit.
    await ticket.fill(await readCode({ page, control }, 2));
    await button(page, 'Done').click();
    const number = /^\W*120-850-\d{7}-1\W*$/;
    await read(number);
    await picture('deposit-receipt');
    const moves = Object.values(await control<Record<string, number>>('moves'));
    assert.deepEqual(moves.sort(), [-12_000_000, 12_000_000]);

    await button(page, 'Back').click();
    await page.getByRole('tab', { name: 'Card & Deposit' }).click();
    await page.getByRole('tab', { name: 'Deposits' }).click();
    await deposits.getByText(number).first().waitFor();
    await deposits.getByText('12,000,000').first().waitFor();
    await picture('deposit-opened');
    await seeDashboard();
  },
);
