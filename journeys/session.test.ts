import assert from 'node:assert/strict';
import { journey } from './support';
import { EXPIRED, expireSession, logIn, PASSWORD } from './logIn';

interface Request {
  readonly url: string;
}

journey('an expired session asks once, and what was loading goes on', '/en/', async (customer) => {
  const { page, control } = customer;
  await logIn(page, 'demo');
  await expireSession(customer);
  assert.equal(await page.getByText(EXPIRED).count(), 1);
  const before = (await control<Request[]>('log')).length;
  await page.getByLabel('login_form_password_textInput').last().fill(PASSWORD);
  await page.getByLabel('confirm_button').last().click();
  await page.getByText(EXPIRED).waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  const after = (await control<Request[]>('log')).slice(before).map(({ url }) => url);
  assert.ok(
    after.some((url) => url.startsWith('/bank/deposit/list/lite')),
    `The interrupted call was not sent again: ${after.join(' ')}`,
  );
  assert.equal(await page.getByText(EXPIRED).count(), 0);
});

journey('who cancels the new login is logged out, and nothing is sent again', '/en/', async (customer) => {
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
});
