import { device } from '#/platform/device';
import { DeviceInfo } from './DeviceInfo';

test('the app starts without waiting for slow or missing device details, and stores them when they arrive', async () => {
  let tell: (referrer: string) => void = () => undefined;
  jest.spyOn(device, 'getInstallReferrer').mockReturnValue(new Promise((resolve) => (tell = resolve)));
  jest.spyOn(device, 'getPowerState').mockRejectedValue(new Error('No battery.'));
  jest.spyOn(device, 'getUniqueId').mockResolvedValue('phone-1');
  const facts = new DeviceInfo();
  await facts.init();
  expect(facts.dna).toBe('phone-1');
  tell('shop');
  await Promise.resolve();
  expect(facts.installReferrer).toBe('shop');
});
