import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { nationalCode } from '../demo-bank/numbers';
import { journey } from './support';
import {
  confirmButton,
  expireSession,
  fillLogin,
  logIn,
  openLogin,
  PASSWORD,
  passwordField,
  waitForHome,
  waitForRest,
} from './logIn';
import { readCode } from './readCode';
import { setDevice } from './device';

const confirm = (page: Page) => confirmButton(page).last().click();

const typeCode = (page: Page, code: string) => page.getByLabel('Security ticket').last().fill(code);

journey(
  'a login by SMS code still works after a wrong code and after a cancelled try',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    await control('configuration', { ticket: { timeout: 1 } });
    await page.reload();
    // Keyboards add a space after a suggested word.
    await fillLogin(page, 'ticket ');
    await confirm(page);
    await readCode(customer);
    await picture('login-code');
    await page.getByRole('button', { name: 'Back' }).click();
    await fillLogin(page, 'ticket');
    await confirm(page);
    await typeCode(page, await readCode(customer, 2));
    await control('session/expire', {});
    await confirm(page);
    await page.getByText('Please login again').waitFor();
    await fillLogin(page, 'ticket');
    await confirm(page);
    await readCode(customer, 3);
    await control('session/expire', {});
    // The session behind this login has expired, so the bank sends no new code and the customer must start again.
    await page.getByRole('button', { name: 'Resend' }).click();
    await page.getByText('Please login again').waitFor();
    await fillLogin(page, 'ticket');
    await confirm(page);
    const code = await readCode(customer, 4);
    await page.getByText('Enter the ticket number sent to').waitFor();
    await confirm(page);
    await page.getByText('Enter the security ticket', { exact: true }).waitFor();
    await typeCode(page, code === '00000' ? '11111' : '00000');
    await confirm(page);
    await page.getByText('The entered security code is invalid').waitFor();
    // A notice ignores keystrokes that come right after it appears. Customers type more slowly than a journey.
    await page.waitForTimeout(400);
    // Unlike `fill`, this types into what the field still contains.
    await page.getByLabel('Security ticket').last().pressSequentially(code);
    await confirm(page);
    await waitForHome(page);
    // The notice closes with the page, long before its time is over.
    await page
      .getByText('The entered security code is invalid')
      .waitFor({ state: 'detached', timeout: 1500 });

    // After the session has expired, the customer can use an SMS code for the new login too.
    await expireSession(customer);
    await passwordField(page).last().fill(PASSWORD);
    await confirm(page);
    await typeCode(page, await readCode(customer, 5));
    await picture('login-again-code');
    await confirm(page);
    await page.getByText('Login to account').waitFor({ state: 'detached' });
    await page.getByText('Rial').first().waitFor();
  },
);

journey(
  'a login by digital signature works with a certificate, and offers one if it is missing or has expired',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    const holder = { nationalCode: nationalCode('128843907'), phoneNumber: '09120000000' };
    await openLogin(page);
    await setDevice(page, { certificates: { NAMAD: holder } });
    const key = 'digital_certificate_is_expired_error';
    await control('fault', { path: 'login/signin/twoFactor', kind: 'refuse', key });
    await fillLogin(page, 'sign');
    await confirm(page);
    await page.getByText('Your digital certificate has expired.').waitFor();
    await fillLogin(page, 'sign');
    await confirm(page);
    await page.getByText('Digital signature certificate not found on your device.').waitFor();
    await picture('login-no-certificate');
    await page.getByRole('button', { name: 'Cancel' }).click();
    await setDevice(page, { certificates: { NAMAD: holder } });
    await fillLogin(page, 'sign');
    await confirm(page);
    await waitForHome(page);

    await expireSession(customer);
    await setDevice(page, { certificates: {} });
    await passwordField(page).last().fill(PASSWORD);
    await confirm(page);
    await page.getByRole('button', { name: 'Face Login' }).click();
    await picture('login-face');
    await page.getByRole('button', { name: 'Continue' }).click();
    await waitForHome(page);
    await page.getByText('Rial').first().waitFor();
  },
);

journey(
  'another customer’s certificate is removed from the phone only if he agrees',
  '/en/',
  async ({ page }) => {
    const holder = { nationalCode: nationalCode('128843907'), phoneNumber: '09120000000' };
    await openLogin(page);
    await setDevice(page, { certificates: { NAMAD: holder } });
    const count = () => page.evaluate(() => Object.keys(window.demoDevice?.state.certificates ?? {}).length);
    await fillLogin(page, 'demo');
    await confirm(page);
    await page.getByRole('button', { name: 'Cancel Operation' }).click();
    await page.getByRole('button', { name: 'Cancel Operation' }).waitFor({ state: 'detached' });
    assert.equal(await count(), 1);
    // The phone may go back to its owner now, so the password must be gone.
    assert.equal(await passwordField(page).inputValue(), '');
    await fillLogin(page, 'demo');
    await confirm(page);
    await page.getByRole('button', { name: 'Continue' }).click();
    await waitForHome(page);
    assert.equal(await count(), 0);
  },
);

journey(
  'the biometric login is turned on at the first login and used at the next start',
  '/en/',
  async (customer) => {
    const { page, picture } = customer;
    await openLogin(page);
    await setDevice(page, { sensor: 'fingerprint' });
    await fillLogin(page, 'demo');
    await confirm(page);
    await page.getByText('Activate Fingerprint', { exact: true }).waitFor();
    await picture('login-offer');
    await page.getByRole('button', { name: 'Activation' }).click();
    await waitForHome(page);
    await waitForRest(customer);
    await page.reload();
    await waitForHome(page);
    await setDevice(page, { biometricAnswer: 'cancelled' });
    await page.reload();
    const button = page.getByRole('button', { name: 'Login With Fingerprint' });
    await button.waitFor();
    await picture('login-finger');
    await setDevice(page, { biometricAnswer: 'invalidated' });
    await button.click();
    await page.getByText('the fingerprints enrolled on your device have changed').waitFor();
    await page.getByRole('button', { name: 'OK' }).click();
    assert.equal(await button.count(), 0);
    await logIn(page, 'demo');
  },
);

journey('a one-time password works for one login', '/en/', async ({ page, control }) => {
  await openLogin(page);
  await page.getByRole('tab', { name: 'OTP' }).click();
  const { code } = await control<{ code: string }>('code', { customer: 'demo' });
  await fillLogin(page, 'demo', 'wrong');
  await confirm(page);
  await page.getByText('Your login information is not correct').waitFor();
  assert.equal(await passwordField(page).inputValue(), '');
  await fillLogin(page, 'demo', code);
  await confirm(page);
  await waitForHome(page);
});

const NEW_PASSWORD = 'Sabz-Anar!58';

async function chooseNewPassword(page: Page): Promise<void> {
  await page.getByLabel('Current password').fill(PASSWORD);
  await page.getByLabel('New password', { exact: true }).fill('abcdefgh');
  await page.getByLabel('Confirm password').fill('abcdefgh');
  const change = page.getByRole('button', { name: 'Change Password' });
  await change.click();
  await page.getByText('Password strength is low').waitFor();
  await page.getByLabel('New password', { exact: true }).fill(NEW_PASSWORD);
  await page.getByLabel('Confirm password').fill(NEW_PASSWORD);
  await change.click();
}

journey('an expired password is changed before anything else', '/en/', async ({ page, picture }) => {
  await fillLogin(page, 'expired');
  await confirm(page);
  await page.getByText('Choose a new password').waitFor();
  assert.equal(await passwordField(page).inputValue(), '');
  await picture('login-expired');
  await page.getByRole('button', { name: 'Continue' }).click();
  await chooseNewPassword(page);
  await page.getByText('Password has been changed').waitFor();
  await picture('login-changed');
  await page.getByRole('button', { name: 'Login', exact: true }).click();
  await fillLogin(page, 'expired', NEW_PASSWORD);
  await confirm(page);
  await waitForHome(page);
});

journey(
  'if the bank’s answer to a new password gets lost, the customer is told to log in with the new one',
  '/en/',
  async ({ page, control }) => {
    await fillLogin(page, 'expired');
    await confirm(page);
    await page.getByRole('button', { name: 'Continue' }).click();
    await control('fault', { path: 'account/changePassword', kind: 'executed', delay: 300 });
    await chooseNewPassword(page);
    await page.getByText('Your new password may be valid').waitFor();
    await page.getByRole('button', { name: 'Close And Back' }).click();
    await fillLogin(page, 'expired', NEW_PASSWORD);
    await confirm(page);
    await waitForHome(page);
  },
);

journey(
  'a customer’s first login ends with his own user name and password',
  '/en/',
  async ({ page, picture }) => {
    await fillLogin(page, 'newname');
    await confirm(page);
    await page.getByText('Choose a new username and password').waitFor();
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByLabel('Old username').fill('newname');
    await page.getByLabel('New Username').fill('kaveh');
    await page.getByRole('button', { name: 'Change Username' }).click();
    await page.getByText('Invalid Username').waitFor();
    await page.getByLabel('New Username').fill('kaveh85 ');
    await picture('login-new-name');
    await page.getByRole('button', { name: 'Change Username' }).click();
    await chooseNewPassword(page);
    await page.getByText('Username and password have been changed').waitFor();
    await page.getByRole('button', { name: 'Login', exact: true }).click();
    await fillLogin(page, 'kaveh85', NEW_PASSWORD);
    await confirm(page);
    await waitForHome(page);
  },
);

journey(
  'a visitor confirms his mobile number, and gets to the service that he has chosen',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    await openLogin(page);
    await page.getByRole('link', { name: 'Card to card' }).click();
    const next = page.getByRole('button', { name: 'Continue' });
    await page.getByLabel('Mobile Number').fill('0912345678');
    await next.click();
    await page.getByText('Mobile number is invalid').waitFor();
    await page.getByLabel('Mobile Number').fill('09123456789');
    await picture('mobile-number');
    await next.click();
    await page.getByLabel('Sent code').fill(await readCode(customer));
    await picture('mobile-code');
    // The bank accepts the code, but its answer to the next request never comes.
    await control('fault', { path: 'login/signin', kind: 'silent', delay: 100 });
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText('Service is not available').waitFor();
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText('Mobile registration successful').waitFor();
    await page.getByText('Mobile registration successful').waitFor({ state: 'detached' });
    await page.getByText('Card to card').last().waitFor();
    await picture('mobile-service');
  },
);
