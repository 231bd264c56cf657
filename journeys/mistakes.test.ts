import assert from 'node:assert/strict';
import { button } from './buttons';
import { fillLogin, logIn } from './logIn';
import { journey } from './support';

journey('a mistake is told at its field, and typing takes the notice away', '/en/', async (customer) => {
  const { page, picture } = customer;
  await fillLogin(page, 'demo', '');
  await page.getByLabel('confirm_button').click();
  const notice = page.getByText('Please fill-in the blank fields');
  await notice.waitFor();
  const password = page.getByLabel('login_form_password_textInput');
  const isPointedOut = async (field: typeof password) => {
    await field.and(page.locator('[aria-invalid=true]:focus')).waitFor();
  };
  await isPointedOut(password);
  await picture('login-mistake');
  await password.pressSequentially('Demo');
  await notice.waitFor({ state: 'detached' });
  assert.equal(await page.locator('[aria-invalid=true]').count(), 0);
  await logIn(page, 'demo');

  await page.getByText('Pay a bill', { exact: true }).first().click();
  const billId = page.getByLabel('Bill ID').last();
  await button(page, 'Bill inquiry').click();
  await isPointedOut(billId);
  await picture('bill-id-missing');
  // Nothing lies over the field that the notice speaks of.
  await billId.click({ timeout: 1000 });
  await billId.fill('1234567800015');
  await button(page, 'Bill inquiry').click();
  await notice.waitFor();
  await isPointedOut(page.getByLabel('Payment ID').last());
  await picture('bill-mistake');
  // The way back stays free.
  await button(page, 'Back').click({ timeout: 1000 });

  // A choice that is missing is a field as well.
  await page.getByText('Cardless cash', { exact: true }).first().click();
  await button(page, 'Confirm cardless request').click();
  await button(page, /Please Select/)
    .and(page.locator(':focus'))
    .waitFor();
  await picture('choice-missing');
});
