import assert from 'node:assert/strict';
import { journey } from './support';
import { confirmButton, fillLogin, logIn, openLogin, PASSWORD } from './logIn';
import { setDevice } from './device';

const CONNECTION_FAILED = 'Connection failed. please try again';

journey('a wrong password is named as such, and the right one still works', '/en/', async ({ page }) => {
  await fillLogin(page, 'demo', `${PASSWORD}!`);
  await confirmButton(page).click();
  await page.getByText('Your login information is not correct or the username has been blocked').waitFor();
  await logIn(page, 'demo');
});

journey('nothing that the app sends can be read on the way', '/', async ({ page, control }) => {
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
  'without the bank the app says so, and goes on when it is back',
  '/en/',
  async ({ page, control }) => {
    let isLost = false;
    // From the first question on nothing can be fetched, the app's own code included.
    await page.route('**', (route) => {
      isLost ||= route.request().url().includes('/bank/');
      return isLost ? route.abort() : route.continue();
    });
    await page.reload();
    await page.getByText(CONNECTION_FAILED).waitFor();
    await page.unrouteAll();
    // Whoever presses the message for long sees the version.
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

journey('the back button ends the app from its first screen', '/v1/', async ({ page }) => {
  await page.getByText('2.17.10').waitFor();
  await page.mouse.click(200, 600);
  await page.evaluate(() => history.back());
  await page.getByRole('link', { name: 'Zarvin' }).waitFor();
});

journey(
  'a phone without a screen lock waits for one where the bank’s key is pinned',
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
