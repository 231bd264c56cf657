import assert from 'node:assert/strict';
import { button } from './buttons';
import { isReached } from './isReached';
import { confirmButton, fillLogin, logIn, passwordField } from './logIn';
import { standStill } from './standStill';
import { journey } from './support';

journey('a mistake is shown at its field, and typing closes the notice', '/en/', async (customer) => {
  const { page, picture } = customer;
  await fillLogin(page, 'demo', '');
  await confirmButton(page).click();
  const notice = page.getByText('Please fill-in the blank fields');
  await notice.waitFor();
  const password = passwordField(page);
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
  // The notice covers neither the field that it is about nor the next one.
  for (const field of [page.getByLabel('Payment ID').last(), billId]) assert.ok(await isReached(field));
  await billId.fill('1234567800015');
  await button(page, 'Bill inquiry').click();
  await notice.waitFor();
  await isPointedOut(page.getByLabel('Payment ID').last());
  await picture('bill-mistake');
  // The notice doesn't cover the "Back" button.
  assert.ok(await isReached(button(page, 'Back')));
  await button(page, 'Back').click();

  // Fields of a filter may stay empty, so a wrong range marks none of them as invalid.
  await page.getByText('Scheduled', { exact: true }).first().click();
  await button(page, 'Filter').click();
  await page.getByLabel('From amount').last().fill('5000');
  await page.getByLabel('To amount').last().fill('1000');
  await button(page, 'Search').click();
  await page.getByText('Selected amount range is not correct').waitFor();
  await page.waitForTimeout(300);
  assert.equal(await page.locator('[aria-invalid=true]').count(), 0);
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  // A choice that was not made is also marked as a mistake, and scrolled into sight.
  await page.setViewportSize({ width: 390, height: 400 });
  await page.getByText('Cardless cash', { exact: true }).first().click();
  await page.getByLabel('Purpose').last().fill('Taxi');
  await page.getByLabel('Amount').last().fill('2000000');
  await page.getByText('200 Thousand Toman').scrollIntoViewIfNeeded();
  await button(page, 'Confirm cardless request').click();
  const deposit = button(page, /Please Select/);
  await deposit.and(page.locator(':focus')).waitFor();
  await picture('choice-missing');
  assert.ok(await isReached(deposit));
});

journey(
  'a form on a tab marks its mistakes, even if another tab was opened after it',
  '/v2/',
  async ({ page }) => {
    const openTab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
    await logIn(page, 'demo');
    await openTab('انتقال');
    // This tab is rendered after the one with the form, and doesn't have the field that the mistake is in.
    await openTab('داشبورد');
    await page.getByText('موجودی').filter({ visible: true }).first().waitFor();
    await openTab('انتقال');
    await button(page, 'ادامه').click();
    const notice = page.getByText('مبلغ را وارد کنید');
    await notice.waitFor();
    const amount = page.getByLabel('مبلغ').last();
    await amount.and(page.locator('[aria-invalid=true]:focus')).waitFor();
    await standStill(notice);
    assert.ok(await isReached(amount));
    // A notice ignores touches right after it appears.
    await page.waitForTimeout(400);
    await openTab('داشبورد');
    // The notice closes with the tab, long before its time is over.
    await notice.waitFor({ state: 'detached', timeout: 2500 });
  },
);
