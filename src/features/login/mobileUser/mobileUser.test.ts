import { User } from '#/models/User';
import { logInAs } from '#/testing/logInAs';
import { Services } from '#/network/Services';
import { SessionManager } from '#/network/SessionManager';
import { logInMobileUser } from './mobileUser';

test("a visitor's session never replaces that of a customer who has logged in meanwhile", async () => {
  const visitor = { mobileNumber: '09120000000', password: 'secret' };
  const signIn = jest.spyOn(Services, 'login') as jest.Mock;
  signIn.mockResolvedValue({ headers: { 'set-cookie': ['visitor=1'] } });
  await logInMobileUser(visitor);
  expect(User.getInstance().authKey).toBe('visitor=1');

  logInAs('7', { cookie: 'customer=1' });
  await expect(logInMobileUser(visitor)).rejects.toThrow();
  expect(User.getInstance().authKey).toBe('customer=1');
  SessionManager.clearData();
});
