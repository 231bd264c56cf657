import assert from 'node:assert/strict';
import { button, press } from './buttons';
import { setDevice } from './device';
import { type Customer, journey } from './support';
import {
  confirmButton,
  EXPIRED,
  expireSession,
  fillLogin,
  logIn,
  PASSWORD,
  passwordField,
  waitForRest,
} from './logIn';

interface Request {
  readonly url: string;
}

journey(
  'when the session expires, the customer is asked to log in once, and what was loading goes on',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    await logIn(page, 'demo');
    await expireSession(customer);
    assert.equal(await page.getByText(EXPIRED).count(), 1);
    const before = (await control<Request[]>('log')).length;
    await passwordField(page).last().fill(PASSWORD);
    await confirmButton(page).last().click();
    await page.getByText(EXPIRED).waitFor({ state: 'detached' });
    await page.waitForTimeout(500);
    const after = (await control<Request[]>('log')).slice(before).map(({ url }) => url);
    assert.ok(
      after.some((url) => url.startsWith('/bank/deposit/list/lite')),
      `The interrupted call was not sent again: ${after.join(' ')}`,
    );
    assert.ok(
      after.some((url) => url.startsWith('/bank/card/list')),
      'Cards stay unknown that came while the customer was away',
    );
    assert.equal(await page.getByText(EXPIRED).count(), 0);
  },
);

journey(
  'a customer who cancels the new login is logged out, and no request is sent again',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    await logIn(page, 'demo');
    await expireSession(customer);
    const before = (await control<Request[]>('log')).length;
    await page.getByRole('button', { name: 'Logout' }).click();
    await page.getByText('Login to Account', { exact: true }).waitFor();
    await page.waitForTimeout(500);
    const after = (await control<Request[]>('log')).slice(before).map(({ url }) => url);
    assert.deepEqual(
      after.filter((url) => !/logout|login\/session|config|customers\/permissions/.test(url)),
      [],
    );
  },
);

journey(
  'lists that an expired session has interrupted load after the new login',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    // The cards are loaded only after the deposits, so both lists are interrupted.
    await control('fault', { path: 'deposit/list', kind: 'refuse', key: 'session_expire_error' });
    await fillLogin(page, 'demo');
    await confirmButton(page).click();
    await page.getByText(EXPIRED).waitFor();
    await passwordField(page).last().fill(PASSWORD);
    await confirmButton(page).last().click();
    await page.getByText(EXPIRED).waitFor({ state: 'detached' });
    await page.getByText('Rial').first().waitFor();
    await page.getByRole('tab', { name: 'Card & Deposit' }).click();
    await page.getByText('Set first pin').waitFor();
    await page.getByRole('tab', { name: 'Deposits' }).click();
    await page.getByText('Withdrawable Balance').first().waitFor();
    assert.equal(await page.getByText('Error in loading').count(), 0);
  },
);

journey(
  'a list that was opened from a sheet loads after the new login, without an error',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    await logIn(page, 'demo');
    // A request of the home page that is still loading would be the first to meet the expired session, and close the
    // sheet.
    await waitForRest(customer);
    await page.getByText('Loans', { exact: true }).first().click();
    await control('session/expire', {});
    await page.getByRole('button', { name: 'Loan list' }).click();
    await page.getByText(EXPIRED).waitFor();
    await passwordField(page).last().fill(PASSWORD);
    await confirmButton(page).last().click();
    await page.getByText(EXPIRED).waitFor({ state: 'detached' });
    await page.getByRole('button', { name: /131\.620\.7718204\.1/ }).waitFor();
    assert.equal(await page.getByText('Please login again').count(), 0);
  },
);

/** Ends the session after `delay`, while the app waits for a balance that the customer has refreshed. */
async function expireLater({ page, control }: Customer, delay: number): Promise<void> {
  await page.route(
    '**/deposit/list/lite*',
    async (route) => {
      await page.waitForTimeout(delay);
      await control('session/expire', {});
      await route.continue();
    },
    { times: 1 },
  );
  await page.getByRole('button', { name: 'Refresh balance' }).first().click();
}

journey(
  'if the code of the login page can’t be loaded, the login opens as soon as it can',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    const code = '**/LoginModal-*';
    await page.route(code, (route) => route.fulfill({ status: 404 }));
    await logIn(page, 'demo');
    await waitForRest(customer);
    await control('session/expire', {});
    await page.getByRole('button', { name: 'Refresh balance' }).first().click();
    await page.getByText('Poor internet connection').waitFor();
    await page.unroute(code);
    // The login opens by itself: the customer hasn't pressed anything.
    await page.getByText(EXPIRED).waitFor();
  },
);

journey(
  'sheets and pages that open while the session expires wait for the new login instead of covering it',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    const field = passwordField(page).last();
    const logInAgain = async () => {
      await field.fill(PASSWORD);
      await confirmButton(page).last().click();
    };
    await logIn(page, 'demo');
    await waitForRest(customer);
    await expireLater(customer, 3000);
    await page.getByText('Sayad cheques', { exact: true }).first().click();
    await press(page, /^Approve or deny/);
    await button(page, 'Scan').click();
    await page.getByText(EXPIRED).waitFor();
    await setDevice(page, { cameraCode: '4302177002200006' });
    await page.waitForTimeout(500);
    await logInAgain();
    await page.locator('input[value="4302177002200006"]').waitFor();

    await press(page, 'Back');
    await press(page, 'Back');
    await waitForRest(customer);
    await expireLater(customer, 3000);
    await control('fault', { path: 'digitalCheque/inquiryChequeByHolder', kind: 'late', delay: 3500 });
    await page.getByText('Sayad cheques', { exact: true }).first().click();
    await press(page, /^Approve or deny/);
    await page.getByLabel('Cheque sayadi code').fill('4302177002200006');
    await press(page, 'Continue');
    await page.getByText(EXPIRED).waitFor();
    await page.waitForTimeout(4000);
    assert.equal(await page.getByText('64,000,000').count(), 0);
    await logInAgain();
    await page.getByText('64,000,000').waitFor();
  },
);

journey('a number typed for a contact is still there after the new login', '/en/', async (customer) => {
  const { page } = customer;
  await logIn(page, 'demo');
  await waitForRest(customer);
  await expireLater(customer, 4000);
  await page.getByText('Contacts', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Maryam Sadeghi' }).click();
  await press(page, 'Add banking information');
  await page.getByLabel('Title').fill('Salary');
  await page.getByRole('textbox', { name: 'Card number' }).fill('6219861034567890');
  await page.getByText(EXPIRED).waitFor();
  await passwordField(page).last().fill(PASSWORD);
  await confirmButton(page).last().click();
  await page.getByText(EXPIRED).waitFor({ state: 'detached' });
  await press(page, 'Add banking information');
  await page.locator('input[value="Salary"]').waitFor();
  await press(page, 'Confirm');
  await page.getByText('Register bank information confirmed').waitFor();
});
