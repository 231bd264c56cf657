import { System } from '#/app/System';
import { storage } from '#/platform/storage';
import { takeOtpTourTurn } from './takeOtpTourTurn';

test('the tour of the one-time passwords is first shown at the second start, then as often as the bank wants, until they are activated', async () => {
  const configs = System.getInstance().mivoServerConfigs;
  Object.assign(configs, { internalOtpEnabled: false, tourConfigs: { displayCount: { otp: 2 } } });
  expect(await takeOtpTourTurn()).toBe(false);
  configs.internalOtpEnabled = true;
  const turns = [];
  for (let start = 0; start < 4; start++) turns.push(await takeOtpTourTurn());
  expect(turns).toEqual([false, true, true, false]);

  await storage.removeMany(['otpDisplayCount']);
  await storage.set('activeItems', '{}');
  expect(await takeOtpTourTurn()).toBe(false);
});
