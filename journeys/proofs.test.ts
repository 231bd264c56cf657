import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { nationalCode } from '../demo-bank/numbers';
import { confirmButton, fillLogin, openLogin, waitForHome } from './logIn';
import { type Customer, journey } from './support';
import { setDevice } from './device';

const confirmLogin = (page: Page) => confirmButton(page).last().click();
const pay = (page: Page) => page.getByRole('button', { name: /^Transfer 5,000,000/ }).last();
const countTransfers = async ({ control }: Customer) =>
  (await control<{ readonly made: readonly unknown[] }>('transfers')).made.length;

async function readCodes({ control }: Customer): Promise<(string | undefined)[]> {
  const messages = await control<{ readonly text: string }[]>('messages');
  return messages.map(({ text }) => /Code: (\d+)/.exec(text)?.[1]);
}

/**
 * Goes as far as the sheet on which the customer confirms a transfer to somebody else's deposit with a second factor.
 */
async function sendMoney({ page, control }: Customer): Promise<void> {
  const { balances } = await control<{ balances: { account: string; owner?: string }[] }>('ledger');
  const destination = balances.find(({ owner }) => owner === 'demo')?.account ?? '';
  const goOn = () => page.getByRole('button', { name: 'Continue' }).last().click();
  await page.getByText('Transfer', { exact: true }).first().click();
  await page.getByRole('button', { name: 'To IBAN/Deposit Number' }).click();
  await page.getByLabel('Amount', { exact: true }).last().fill('5000000');
  await goOn();
  await page.getByRole('tab', { name: 'Deposit' }).click();
  for (const [at, group] of destination.split('-').entries()) {
    await page.getByLabel(`Deposit number ${at + 1}`).fill(group);
  }
  await page.getByRole('switch', { name: 'Favorite' }).and(page.locator(':enabled')).waitFor();
  await goOn();
  await pay(page).click();
  await page.getByText('Rent', { exact: true }).click();
  await goOn();
  await page.getByRole('heading', { name: 'Confirmation' }).waitFor();
}

journey(
  'a transfer needs an SMS code of its own, even right after a login by SMS code',
  '/en/',
  async (customer) => {
    const { page, picture } = customer;
    const ticket = page.getByLabel('Security ticket').last();
    const typeLastCode = async () => {
      await page.getByText('Enter the ticket number sent to').last().waitFor();
      await ticket.fill((await readCodes(customer)).at(-1) ?? '');
    };
    await fillLogin(page, 'ticket');
    await confirmLogin(page);
    await typeLastCode();
    await confirmLogin(page);
    await waitForHome(page);
    await sendMoney(customer);
    await typeLastCode();
    await picture('payment-ticket');
    await pay(page).dblclick();
    await page.getByText('Reference number').waitFor();
    assert.equal((await readCodes(customer)).length, 2);
    assert.equal(await countTransfers(customer), 1);
  },
);

const confirmSignature = (page: Page) =>
  page.getByRole('dialog').last().getByRole('button', { name: 'Confirm' }).click();

async function enterWithCertificates(page: Page): Promise<void> {
  await openLogin(page);
  const holder = { nationalCode: nationalCode('128843907'), phoneNumber: '09120000000' };
  await setDevice(page, { certificates: { NAMAD: holder, ETEMAD: holder } });
  await fillLogin(page, 'sign');
  await confirmLogin(page);
  await confirmSignature(page);
  await waitForHome(page);
}

journey(
  'a customer with two certificates chooses one to sign a transfer, or cancels it',
  '/en/',
  async (customer) => {
    const { page, picture } = customer;
    const sheet = page.getByRole('dialog').last();
    const sign = () => confirmSignature(page);
    await enterWithCertificates(page);
    await sendMoney(customer);
    await pay(page).click();
    await page.getByText('ETEMAD Certificate').click();
    await picture('payment-signature');
    await sheet.getByRole('button', { name: 'Close' }).last().click();
    await page.getByText('ETEMAD Certificate').waitFor({ state: 'detached' });
    assert.equal(await countTransfers(customer), 0);
    await pay(page).click();
    await page.getByText('ETEMAD Certificate').click();
    await sign();
    await page.getByText('Reference number').waitFor();
    assert.equal(await countTransfers(customer), 1);
  },
);

journey(
  'dynamic PINs for a card are turned on with a signature by one of two certificates',
  '/en/',
  async (customer) => {
    const { page, picture } = customer;
    await enterWithCertificates(page);
    await page.getByRole('tab', { name: 'Card & Deposit' }).click();
    await page.getByRole('button', { name: /^Second PIN/ }).click();
    const dynamic = page.getByRole('switch', { name: 'OTP password' });
    const wasOn = await dynamic.isChecked();
    await dynamic.click();
    await page.getByText('ETEMAD Certificate').click();
    await picture('second-pin-signature');
    assert.equal(await dynamic.isChecked(), wasOn);
    await confirmSignature(page);
    await page.getByRole('switch', { name: 'OTP password', checked: !wasOn }).waitFor();
  },
);
