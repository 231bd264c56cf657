import assert from 'node:assert/strict';
import { journey } from './support';
import { confirmButton, fillLogin, logIn, openLogin, PASSWORD } from './logIn';
import { setDevice } from './device';

const CONNECTION_FAILED = 'Connection failed. please try again';

journey('a wrong password is reported as such, and the right one still works', '/en/', async ({ page }) => {
  await fillLogin(page, 'demo', `${PASSWORD}!`);
  await confirmButton(page).click();
  await page.getByText('Your login information is not correct or the username has been blocked').waitFor();
  await logIn(page, 'demo');
});

journey('the app sends nothing that could be read on its way', '/', async ({ page, control }) => {
  await logIn(page, 'demo');
  const requests = await control<{ method: string; url: string; body: string }[]>('log');
  const sent = requests.filter(({ method }) => method === 'POST');
  assert.ok(sent.length > 0);
  for (const { url, body } of sent) {
    assert.deepEqual(Object.keys(JSON.parse(body) as object), ['data'], url);
    assert.doesNotMatch(body, /demo|username|password/i, url);
  }
});

journey(
  'if the bank can’t be reached the app says so, and starts when the connection is back',
  '/en/',
  async ({ page, control }) => {
    let isLost = false;
    // From the app's first request to the bank on, nothing can be loaded any more, not even the app's own code.
    await page.route('**', (route) => {
      isLost ||= route.request().url().includes('/bank/');
      return isLost ? route.abort() : route.continue();
    });
    await page.reload();
    await page.getByText(CONNECTION_FAILED).waitFor();
    await page.unrouteAll();
    // A long press on the message shows the app's version.
    await page.getByText(CONNECTION_FAILED).click({ delay: 800 });
    await page.getByLabel('Version').and(page.getByRole('textbox')).waitFor();
    await page.getByRole('button', { name: 'Close' }).last().click();
    await page.getByRole('button', { name: 'Try again' }).click();
    await openLogin(page);
    const asked = (await control<{ url: string }[]>('log')).slice(-4).map(({ url }) => url.split('?')[0]);
    assert.deepEqual(asked, [
      '/bank/login/session',
      '/bank/config/mobileBank',
      '/bank/customers/permissions',
      '/bank/customers/resources',
    ]);
  },
);

journey('“Back” leaves the app from its first screen', '/v1/', async ({ page }) => {
  await page.getByText('2.17.10').waitFor();
  await page.mouse.click(200, 600);
  await page.evaluate(() => history.back());
  await page.getByRole('link', { name: 'Zarvin' }).waitFor();
});

journey(
  'in a build that pins the bank’s key, the app only starts once the phone has a screen lock',
  '/v1/',
  async (customer) => {
    const { page } = customer;
    const login = page.getByRole('button', { name: 'Login', exact: true });
    await login.waitFor();
    await page.route('**/v1/', async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replace('"USE_PLAIN_CLIENT":"true"', '"USE_PLAIN_CLIENT":"false"');
      await route.fulfill({ response, body });
    });
    await setDevice(page, { screenLock: false });
    await page.reload();
    await page.getByText('Go to Settings').waitFor();
    await page.evaluate(() => {
      window.demoDevice?.set({ screenLock: true });
      for (const state of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
        document.dispatchEvent(new Event('visibilitychange'));
      }
    });
    await login.waitFor();
  },
);
