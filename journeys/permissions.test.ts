import { journey } from './support';
import { logIn } from './logIn';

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
  await page.getByLabel('login_form_username_textInput').waitFor();
  await page.context().setOffline(true);
  await page.getByLabel('login_form_username_textInput').fill('demo');
  await page.getByLabel('login_form_password_textInput').fill('Demo-1234');
  await page.getByLabel('confirm_button').click();
  await page.getByText('Poor internet connection').waitFor();
});
