import assert from 'node:assert/strict';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { press } from './buttons';
import { EXPIRED, logIn, waitForRest } from './logIn';
import { standStill } from './standStill';
import { journey } from './support';
import { setDevice } from './device';

journey(
  'a provider’s page knows the customer, gets what it asks for, and can close itself',
  '/en/',
  async ({ page, picture }) => {
    await logIn(page, 'demo');
    await page.getByRole('button', { name: 'Insurance' }).click();
    const widget = page.frameLocator('iframe[title="Insurance"]');
    await widget.getByText('Hello, Seyed Mohammadreza Hosseininejad').waitFor();
    await picture('widget');
    const scan = () => widget.getByRole('button', { name: 'Scan a code' }).click();
    const camera = page.getByText('Please place the camera in front of the barcode');
    await scan();
    await camera.waitFor();
    // A customer who closes the camera can leave, however often the page asks for it.
    const askAgain = () =>
      widget.locator('body').evaluate(() => parent.postMessage('{"action":"openCamera"}', '*'));
    await askAgain();
    await press(page, 'Close');
    for (const end = Date.now() + 1500; Date.now() < end; await page.waitForTimeout(50)) await askAgain();
    assert.equal(await camera.count(), 0);
    await page.waitForTimeout(1000);
    await scan();
    await camera.waitFor();
    await setDevice(page, { cameraCode: 'policy "12"' });
    await widget.getByText('policy "12"').waitFor();
    const save = widget.getByRole('button', { name: 'Save the receipt' });
    // The camera is closing, and the widget's page moves back into place.
    await standStill(save);
    const [receipt] = await Promise.all([page.waitForEvent('download'), save.click()]);
    assert.match(receipt.suggestedFilename(), /^photo_\d+_\d+_receipt\.png$/);
    await widget.getByRole('button', { name: 'Close' }).click();
    await page.locator('iframe').waitFor({ state: 'detached' });
    await page.getByRole('tab', { name: 'Home' }).waitFor();
  },
);

journey('other sites can’t show the bank’s page in a frame', '/en/', async ({ page, app }) => {
  const [own, foreign] = [new URL('/en/', app.url), new URL('/demo/people', app.url)];
  // For browsers, "localhost" and "127.0.0.1" are two different sites.
  foreign.hostname = '127.0.0.1';
  const frame = async (site: URL): Promise<string> => {
    await page.goto(site.href);
    await page.evaluate((address) => {
      const element = document.body.appendChild(document.createElement('iframe'));
      const loaded = new Promise((resolve) => element.addEventListener('load', resolve));
      element.src = address;
      return loaded;
    }, own.href);
    return page.frames().at(-1)?.url() ?? '';
  };
  assert.equal(await frame(own), own.href);
  assert.match(await frame(foreign), /^chrome-error:/);
});

/** A page of another site, which asks the app to close it and to open the camera, and shows any answer. */
const STRANGER = `<p>Stranger</p><script>
  addEventListener('message', ({ data }) => document.body.append(data));
  parent.postMessage('{"action":"closeWebView"}', '*');
  parent.postMessage('{"action":"openCamera"}', '*');
</script>`;

journey(
  '“Back” closes a widget that handles it itself, even if the widget fails or has led to another site',
  '/en/',
  async (customer) => {
    const { page, control } = customer;
    const stranger = createServer((_, response) =>
      response.setHeader('Content-Type', 'text/html').end(STRANGER),
    );
    await new Promise<void>((resolve) => stranger.listen(0, '127.0.0.1', resolve));
    const { port } = stranger.address() as AddressInfo;
    await control('configuration', { widgetsWithBackHandler: ['zarvin-insurance'] });
    await logIn(page, 'demo');
    const open = () => page.getByRole('button', { name: 'Insurance' }).click();
    const widget = page.frameLocator('iframe');
    const isGone = () => page.locator('iframe').waitFor({ state: 'detached' });
    await open();
    await widget.getByText('Hello').waitFor();
    assert.equal(await page.getByRole('button', { name: 'Back' }).count(), 0);
    await page.keyboard.press('Escape');
    await isGone();

    await open();
    await widget.getByText('Hello').waitFor();
    await widget.locator('body').evaluate((_, url) => location.assign(url), `http://127.0.0.1:${port}/`);
    await widget.getByText('Stranger').waitFor();
    // By now the other site's page has asked the app to close it and to open the camera. The app must have ignored
    // both.
    await page.getByRole('button', { name: 'Back' }).waitFor();
    assert.equal(await widget.locator('body').innerText(), 'Stranger');
    await page.keyboard.press('Escape');
    await isGone();
    stranger.close();

    await control('fault', {
      path: 'widget/jwtTokenClientId',
      kind: 'refuse',
      key: 'service_error',
      times: 1,
    });
    await open();
    await page.getByText('This section is currently unavailable').waitFor();
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText('This section is currently unavailable').waitFor({ state: 'detached' });
    await page.getByRole('tab', { name: 'Home' }).waitFor();

    // A request of the home page that is still loading would be the first to meet the expired session.
    await waitForRest(customer);
    // If no widget can be opened, an alert says so, and its button leads to the home page. After a logout this alert
    // must not be shown.
    await control('session/expire', {});
    await open();
    await page.getByText(EXPIRED).waitFor();
    await page.getByRole('button', { name: 'Logout' }).click();
    await page.getByText('Login to Account', { exact: true }).waitFor();
    await page.waitForTimeout(500);
    assert.equal(await page.getByText('This section is currently unavailable').count(), 0);
  },
);

journey(
  'the store of widgets opens at the second try, and leads back to the home page',
  '/v2/',
  async ({ page, control, picture }) => {
    await logIn(page, 'demo');
    await control('fault', {
      path: 'widget/jwtTokenClientId',
      kind: 'refuse',
      key: 'service_error',
      times: 1,
    });
    await page.getByRole('button', { name: 'پندرل' }).click();
    await page.getByRole('button', { name: 'تلاش مجدد' }).click();
    await page.frameLocator('iframe[title="پندرل"]').getByText('سلام، سید محمدرضا حسینی‌نژاد').waitFor();
    await picture('widget-store');
    await page.getByRole('button', { name: 'بازگشت به برنامه' }).click();
    await page.locator('iframe').waitFor({ state: 'detached' });
    await page.getByRole('tab', { name: 'خانه' }).waitFor();
  },
);
