import { PASSWORD } from '../../demo-bank/castOfCustomers';
import { App } from './App';
import { openBank } from './openBank';

const { control } = openBank();
const { phone } = globalThis;
let app: App;

beforeEach(async () => {
  await control('reset', 'POST');
  phone.erase();
  app = App.open();
});
afterEach(() => app.close());

/** Whether this phone gets the push messages of the customer. */
async function hears(username: string): Promise<boolean> {
  const phones = JSON.parse(await control('phones')) as Record<string, string[]>;
  return phone.isReachable && Boolean(phones[username]?.includes(phone.pushToken));
}

async function until(isSo: () => Promise<boolean>): Promise<void> {
  while (!(await isSo())) await app.see(/./);
}

/** Ends the app and starts it again. */
function restart(): void {
  app.close();
  app = App.open();
}

async function logIn(username: string, answer?: 'Activation' | 'Ignore'): Promise<void> {
  await app.type('Username', username);
  await app.type('Password', PASSWORD);
  await app.press('Signin');
  if (answer) {
    await app.inspect('Offered login with a finger');
    await app.press(answer);
  }
  await app.see('Rial');
  await app.rest();
}

/** Logs "demo" in on a new phone, where the app first asks whether he is a customer. */
async function makePhoneDemos(answer?: 'Activation'): Promise<void> {
  await app.pressText('I am customer of Zarvin bank');
  await app.press('Signin');
  await logIn('demo', answer);
  await until(() => hears('demo'));
}

const fail = (operation: string, fault: object) =>
  control('fault', 'POST', { path: `notification/mobileBank/${operation}`, ...fault });

const lose = (operation: string) => () => fail(operation, { kind: 'silent', delay: 100 });

const knowsPhone = (): boolean => [...phone.secrets.values()].some((kept) => kept.includes('"isSent":true'));

test.each<[string, () => unknown]>([
  [
    'even if the phone can’t say whose it was',
    () => phone.broken.add('get CUSTOMER_INFORMATION').add('get currentFirebaseToken'),
  ],
  ['even if the push service doesn’t answer', () => phone.broken.add('push service')],
  [
    'even if the previous owner’s saved bills can’t be deleted at once',
    () => phone.broken.add('remove bills'),
  ],
  ['even if the bank doesn’t answer when the previous owner is unregistered', lose('unregisterToken')],
  ['even if the bank doesn’t answer when the next owner is registered', lose('registerToken')],
  [
    'even if the bank refuses to unregister the one and doesn’t answer about the other',
    () =>
      Promise.all([
        fail('unregisterToken', { kind: 'refuse', key: 'internal_error', times: 2 }),
        lose('registerToken')(),
      ]),
  ],
])('the phone’s next owner gets his push messages and the previous one doesn’t, %s', async (_, goWrong) => {
  await makePhoneDemos();
  phone.storage.set('favoriteBillItems', '[]');
  phone.notifications.set('1', { title: 'Salary', body: 'Income: 900,000,000 Rial' });
  restart();
  await app.see('Login to Account');
  expect(await hears('demo')).toBe(true);
  await goWrong();
  await logIn('reader');
  await until(async () => !(await hears('demo')));
  await app.until(() => phone.notifications.size === 0);
  expect(phone.storage.has('favoriteBillItems')).toBe(phone.broken.has('remove bills'));

  phone.broken.clear();
  restart();
  await app.see('Login to Account');
  await logIn('reader');
  await until(() => hears('reader'));
  expect(await hears('demo')).toBe(false);
  expect(phone.storage.has('favoriteBillItems')).toBe(false);
});

test('notifications stay while their owner keeps the phone, even if the bank’s answers get lost, and are deleted for the next owner', async () => {
  const loseAnswer = (operation: string) => fail(operation, { kind: 'executed', delay: 100 });
  await loseAnswer('registerToken');
  await makePhoneDemos();
  phone.notifications.set('1', { title: 'Salary', body: 'Income: 900,000,000 Rial' });
  restart();
  await app.see('Login to Account');
  await logIn('demo');
  await app.until(knowsPhone);
  expect(phone.notifications.size).toBe(1);

  await loseAnswer('refreshToken');
  phone.rename();
  await until(() => hears('demo'));
  restart();
  await app.see('Login to Account');
  await logIn('reader');
  await until(() => hears('reader'));
  expect(phone.notifications.size).toBe(0);
  expect(JSON.parse(await control('phones'))).toMatchObject({ demo: ['tablet'] });
});

test('the app asks for the push token once per start, and sends each token to the bank once', async () => {
  const count = async (operation: string) => (await control('log')).split(`/${operation}`).length - 1;
  await makePhoneDemos();
  expect([phone.tokenQuestions, await count('registerToken')]).toEqual([1, 1]);
  await fail('refreshToken', { kind: 'refuse', key: 'internal_error' });
  phone.rename();
  await app.rest();
  expect([phone.tokenQuestions, await count('refreshToken')]).toEqual([1, 1]);
  restart();
  await app.see('Login to Account');
  await logIn('demo');
  await until(() => hears('demo'));
  expect([phone.tokenQuestions, await count('refreshToken')]).toEqual([2, 2]);
});

test('a stored login that the phone fails to delete doesn’t open the app to the next owner', async () => {
  phone.hasSensor = true;
  await makePhoneDemos('Activation');
  phone.broken.add('remove finger');
  phone.tap({ title: 'Your card is ready' }, { title: 'Your card is ready' });
  restart();
  await app.press('Close');
  await logIn('reader', 'Ignore');
  expect(phone.locked.size).toBe(1);
  restart();
  await app.see('Login to Account');
  await app.rest();
  expect(app.has('Rial')).toBe(false);
  phone.broken.clear();
  restart();
  await app.see('Login to Account');
  await app.until(() => phone.locked.size === 0);
});

test('the biometric login and notifications survive an update of the app, but not a new installation', async () => {
  phone.hasSensor = true;
  await makePhoneDemos('Activation');
  phone.secrets.set('signupUserMobileInfo', '{}').set('paidCommissions', '[]');
  phone.notifications.set('1', { title: 'Salary', body: 'Income: 900,000,000 Rial' });
  // An earlier version of the app hasn't stored these entries.
  phone.storage.delete('CLEAR_ITEMS_OF_DELETED_APP');
  phone.storage.delete('ACTIVATE_PUSH_NOTIFICATION_CRYPTO_GRAPHY');
  restart();
  await app.see('Rial');
  await app.until(knowsPhone);
  expect(phone.notifications.size).toBe(1);
  app.close();
  phone.reinstall();
  app = App.open();
  await app.see(/Login to Account|I am customer/);
  await app.rest();
  expect(app.has('Rial')).toBe(false);
  expect([phone.locked.size, phone.secrets.has('signupUserMobileInfo')]).toEqual([0, false]);
  expect(phone.secrets.has('paidCommissions')).toBe(phone.os === 'ios');
});
