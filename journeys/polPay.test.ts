import type { Page } from 'playwright-core';
import { logIn } from './logIn';
import { journey } from './support';

journey(
  'payments to the IBAN of a deposit are turned on and off',
  '/en/',
  async ({ page, control, picture }) => {
    const ask = async (word: 'Activation' | 'Deactivation'): Promise<void> => {
      await button(page, word).first().click();
      await page.getByText(/^Pol Pay for deposit number/).waitFor();
      await button(page, word).last().click();
    };
    const waitForMessages = async (count: number): Promise<void> => {
      await page.getByText(/request has been submitted/).waitFor();
      const { length } = await control<unknown[]>('messages');
      if (length !== count) throw new Error(`The bank has sent ${length} messages.`);
    };
    await logIn(page, 'demo');
    await page.getByText('Pol', { exact: true }).click();
    await page.getByText('Pay faster on online gateways').waitFor();
    await picture('pol-intro');
    await button(page, 'start').click();
    await ask('Deactivation');
    await page
      .getByText('User has not registered with this iban therefore it cannot be deactivated')
      .waitFor();
    await ask('Activation');
    await waitForMessages(1);
    await picture('pol-done');
    await button(page, 'Close').click();
    await ask('Deactivation');
    await waitForMessages(2);
  },
);

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
