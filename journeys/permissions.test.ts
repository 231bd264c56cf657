import { journey } from './support';
import { confirmButton, fillLogin, logIn, openLogin } from './logIn';

journey(
  'who may not transfer has no transfer tab, until the bank allows it',
  '/v2/',
  async ({ page, control }) => {
    const tab = page.getByRole('tab', { name: 'انتقال' });
    await logIn(page, 'empty');
    await page.getByRole('tab', { name: 'خانه' }).waitFor();
    await tab.waitFor({ state: 'detached' });

    await control('permissions', { customer: 'empty', grant: ['normalTransfer'] });
    await page.reload();
    await logIn(page, 'empty');
    await tab.waitFor();
  },
);

journey('without a network the login says so', '/en/', async ({ page }) => {
  await openLogin(page);
  await page.context().setOffline(true);
  await fillLogin(page, 'demo');
  await confirmButton(page).click();
  await page.getByText('Poor internet connection').waitFor();
});
