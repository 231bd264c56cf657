/*
 * Drives the app in a browser through its update offers: forced, optional, and the one shown when
 * the server has dropped the screens of a running release. Each journey sets the server's answer
 * through `control`, then reloads so that the app starts with it. Waiting locators prove that
 * something appears. `count()` doesn't wait, so a check that something stayed or is absent comes
 * only after a pause or another wait.
 */
import assert from 'node:assert/strict';
import { button } from './buttons';
import { logIn, openLogin, waitForRest } from './logIn';
import { retireRelease } from './retireRelease';
import { journey } from './support';

const LINK = 'https://example.com/new-version';
const MUST_UPDATE = 'To Continue, Please Update Application';

journey('a forced update can’t be closed', '/en/', async ({ page, control, picture }) => {
  await openLogin(page);
  await control('update', { forceUpdate: true, link: LINK });
  await page.reload();
  await page.getByText(MUST_UPDATE).waitFor();
  await picture('forced-update');
  await page.keyboard.press('Escape');
  // After this time the app would have stopped waiting for the bank and started. The dialog with the update must still
  // be there.
  await page.waitForTimeout(7000);
  assert.equal(await page.getByRole('dialog').count(), 1);
  // The route belongs to the context, not to `page`, because the link opens in a new page that
  // `page.route` wouldn't cover. It also keeps the test off the network.
  await page.context().route(LINK, (route) => route.fulfill({ body: 'The new version' }));
  // Listening starts before the click, since a page that opened earlier than the listener would be
  // missed and the wait would time out.
  const opened = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Update' }).click();
  await (await opened).waitForURL(LINK);

  // With the forced update withdrawn, a reload must bring the login back, so the block isn't
  // remembered.
  await control('update', {});
  await page.reload();
  await openLogin(page);
});

journey(
  'an update lists its new features, and is offered once',
  '/en/',
  async ({ page, control, picture }) => {
    await openLogin(page);
    await control('update', { forceUpdate: false, list: { '2.0.0': { global: ['Old feature'] } } });
    await page.reload();
    await logIn(page, 'demo');
    await page.getByText('You are using last version').waitFor();
    await page.getByText('Old feature').waitFor();
    await picture('news');
    await button(page, 'OK').click();

    await control('update', {
      forceUpdate: false,
      link: LINK,
      list: { '9.9.9': { global: ['New feature'] } },
    });
    await page.reload();
    await logIn(page, 'demo');
    await page.getByText('New feature').waitFor();
    // The wait for the new feature comes first: on a page still loading, a count of 0 would prove
    // nothing.
    assert.equal(await page.getByText('Old feature').count(), 0);
    await picture('update');
    await button(page, 'Not now').click();
  },
);

journey(
  'a forced update can’t be closed on the login page that loads the configuration itself',
  '/v2/',
  async ({ page, control }) => {
    await page.getByRole('button', { name: 'ورود', exact: true }).waitFor();
    await control('update', { forceUpdate: true, link: LINK });
    await page.reload();
    await page.getByRole('dialog').waitFor();
    await page.keyboard.press('Escape');
    await page.waitForTimeout(1000);
    assert.equal(await page.getByRole('dialog').count(), 1);
  },
);

journey(
  'if the server no longer has the screens of an old release, the app offers the new one',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    await logIn(page, 'demo');
    await waitForRest(customer);
    await retireRelease(page);
    const open = () => page.getByText('Top-up', { exact: true }).first().click();
    await open();
    await page.getByText('A new version is available').waitFor();
    await picture('new-release');
    await button(page, 'Not now').click();
    // “Not now” dismisses the offer only for that attempt, so opening the same screen again must
    // bring it back.
    await open();
    await page.getByText('A new version is available').waitFor();
    await button(page, 'Update').click();
    await openLogin(page);
    // Accepting the update must also end the session on the server, not just show the login.
    assert.deepEqual(await control('sessions'), []);

    // If the code of the page for a new login is missing too, the customer could do nothing, so the app must offer the
    // update there as well.
    const code = '**/LoginModal-*';
    await page.route(code, (route) => route.fulfill({ status: 404 }));
    await page.reload();
    await logIn(page, 'demo');
    await waitForRest(customer);
    await retireRelease(page);
    // The session expires only once the page is at rest, so that the refresh below is the request
    // that meets it.
    await control('session/expire', {});
    await page.getByRole('button', { name: 'Refresh balance' }).first().click();
    await openLogin(page);
  },
);
