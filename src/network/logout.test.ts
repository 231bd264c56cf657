import { ConnectedApp } from '../../demo-bank/connectApp';
import { User } from '#/models/User';
import { logOut, logOutBeforeEnd } from './logout';

let app: ConnectedApp;
beforeEach(async () => {
  app = await ConnectedApp.open();
  await app.logIn('demo');
});
afterEach(() => app.close());

test('a logout ends the session at the bank, though the app forgets it at once', async () => {
  const told = logOut();
  expect(User.getInstance().cif).toBeUndefined();
  await told;
  const log = await app.control<{ url: string; status: number }[]>('log');
  expect(log.find(({ url }) => url.startsWith('/bank/logout'))).toMatchObject({ status: 200 });
});

test('the app can be closed even if the bank doesn’t answer the logout', async () => {
  await app.control('fault', { path: 'logout', kind: 'silent' });
  await logOutBeforeEnd();
  expect(User.getInstance().cif).toBeUndefined();
});
