import assert from 'node:assert/strict';
import { fillLogin, waitForHome } from './logIn';
import { readCode } from './readCode';
import { journey } from './support';

journey(
  'a deposit is opened with a ticket, and is there at once',
  '/en/',
  async ({ page, control, picture }) => {
    const press = (name: string) => page.getByRole('button', { name }).last().click();
    const read = (text: string | RegExp) => page.getByText(text).last().waitFor();
    const ticket = page.getByLabel('Security ticket').last();
    await fillLogin(page, 'ticket');
    await page.getByLabel('confirm_button').click();
    await ticket.fill(await readCode({ page, control }));
    await page.getByLabel('confirm_button').click();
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
    await press('I agree');

    const amount = page.getByRole('textbox', { name: 'Amount' });
    await amount.fill('9000000');
    await press('Confirm');
    await read('Amount is less than minimum applicable amount');
    await amount.fill('12000000');
    await press('Confirm');
    await read('Please complete all the fields related to opening a deposit.');
    await press('Branch');
    await page.getByText('Vanak branch').click();
    await page.getByText('Please Select').first().click();
    await page.getByRole('dialog').getByText('Everyday').click();
    await press('Choose the day of deposit interest');
    await press('Confirm');
    await read('Selected signature');
    await picture('deposit-form');
    await press('Confirm');

    await read('12,000,000');
    await picture('deposit-confirm');
    await press('Confirm');
    await read('Execute the request');
    await press('Done');
    await read('The ticket input should not be empty');
    // One for the login, one for the deposit.
    await ticket.fill(await readCode({ page, control }, 2));
    await press('Done');
    const number = /^\W*120-850-\d{7}-1\W*$/;
    await read(number);
    await picture('deposit-receipt');
    const moves = Object.values(await control<Record<string, number>>('moves'));
    assert.deepEqual(moves.sort(), [-12_000_000, 12_000_000]);

    await press('Back');
    await page.getByRole('tab', { name: 'Card & Deposit' }).click();
    await page.getByRole('tab', { name: 'Deposits' }).click();
    await deposits.getByText(number).first().waitFor();
    await deposits.getByText('12,000,000').first().waitFor();
    await picture('deposit-opened');
    await seeDashboard();
  },
);
