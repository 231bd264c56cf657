import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  confirmButton,
  fillLogin,
  openLogin,
  PASSWORD,
  passwordField,
  TABS_PAUSE,
  usernameField,
  waitForQuiet,
} from './logIn';
import { findPerson } from './people';
import { readCode } from './readCode';
import { type Customer, journey } from './support';
import { type DeviceChange, setDevice } from './device';

interface Session {
  readonly stage: string;
  readonly customer?: string;
}

const confirm = (page: Page) => confirmButton(page).last().click();

async function waitForSessions({ page, control }: Customer, ...expected: string[]): Promise<void> {
  const read = async () =>
    (await control<Session[]>('sessions')).map(({ stage, customer }) => `${stage} ${customer}`);
  for (let tries = 0; tries < 50 && (await read()).join() !== expected.join(); tries++) {
    await page.waitForTimeout(100);
  }
  assert.deepEqual(await read(), expected);
}

/** Makes "demo" the owner of the phone, and turns on his biometric login. */
async function makePhoneHis(customer: Customer): Promise<void> {
  const { page } = customer;
  await openLogin(page);
  await setDevice(page, { sensor: 'fingerprint' });
  await fillLogin(page, 'demo');
  await confirm(page);
  await usernameField(page).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Activation' }).or(confirmButton(page)).last().click();
  await waitForSessions(customer, 'customer demo');
  await waitForQuiet(customer);
}

/** Starts the app again. Its old session would stay open at the bank for a while, so that is ended first. */
async function restart(
  { page, control }: Customer,
  biometricAnswer: DeviceChange['biometricAnswer'],
): Promise<void> {
  await setDevice(page, { biometricAnswer });
  await control('session/expire', {});
  await page.reload();
}

for (const layout of ['/en/', '/v1/', '/v2/']) {
  journey(
    `the phone stays with its owner if somebody else cancels his login, ${layout}`,
    layout,
    async (customer) => {
      const { page, control, picture } = customer;
      await makePhoneHis(customer);
      await restart(customer, 'cancelled');
      await fillLogin(page, 'ticket');
      await confirm(page);
      await readCode(customer);
      await page
        .getByRole('button', { name: /^(Back|Close|بستن)$/ })
        .last()
        .click();
      await waitForSessions(customer);

      await restart(customer, 'ok');
      await waitForSessions(customer, 'customer demo');
      const service = page.getByText(/^(Scheduled|انتقال خودکار)$/).last();
      // Wait for the home page: if the session ends before it is there, the login starts again.
      await service.waitFor();
      await waitForQuiet(customer, TABS_PAUSE);
      await picture('borrowed-phone');

      await setDevice(page, { biometricAnswer: 'cancelled' });
      await control('session/expire', {});
      await service.click();
      const password = passwordField(page);
      await password.last().fill(PASSWORD);
      await confirm(page);
      await password.last().waitFor({ state: 'detached' });
      await waitForSessions(customer, 'customer demo');
    },
  );
}

journey('opening a service while the login waits for a code ends that login', '/en/', async (customer) => {
  const { page, picture } = customer;
  const { nationalCode, cards } = await findPerson(customer, 'demo');
  await fillLogin(page, 'ticket');
  await confirm(page);
  await readCode(customer);
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByText('Banking messages').click();
  await page.getByLabel('National code').fill(nationalCode);
  await page.getByLabel('Card number').fill(cards[0]?.pan ?? '');
  await page.getByRole('button', { name: 'Continue' }).click();
  await waitForSessions(customer, 'named demo');
  const back = page.getByRole('button', { name: 'Back' });
  await page.getByLabel('Pin').last().waitFor();
  await back.last().click();
  await page.getByLabel('Pin').last().waitFor({ state: 'detached' });
  await back.last().click();
  await passwordField(page).waitFor();
  await waitForSessions(customer);
  await picture('login-left');
  await fillLogin(page, 'ticket');
  await confirm(page);
  await page.getByLabel('Security ticket').fill(await readCode(customer, 2));
  await confirm(page);
  await waitForSessions(customer, 'customer ticket');
});
