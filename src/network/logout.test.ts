import { ConnectedApp } from '../../demo-bank/connectApp';
import { Services } from './Services';
import { SessionManager } from './SessionManager';

let app: ConnectedApp;
beforeEach(async () => {
  app = await ConnectedApp.open();
  await app.logIn('demo');
});
afterEach(() => app.close());

test('a logout ends the session at the bank, though the app forgets it at once', async () => {
  const logout = Services.logout();
  SessionManager.clearData();
  // Nobody waits for the answer any more.
  await logout.catch(() => undefined);
  const log = await app.control<{ url: string; status: number }[]>('log');
  expect(log.find(({ url }) => url.startsWith('/bank/logout'))).toMatchObject({ status: 200 });
});
