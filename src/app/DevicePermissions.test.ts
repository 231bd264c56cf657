import * as platform from '#/platform/permissions';
import { DevicePermissions } from './DevicePermissions';

const READ = 'android.permission.READ_EXTERNAL_STORAGE';
const WRITE = 'android.permission.WRITE_EXTERNAL_STORAGE';
const CAMERA = 'android.permission.CAMERA';

jest.mock('#/platform/permissions');

test('permissions granted before the start and later are all recorded, in that order', async () => {
  const permissions = DevicePermissions.getInstance();
  jest.mocked(platform.checkPermission).mockImplementation(async (name) => name === CAMERA);
  await permissions.init();
  const results = { [READ]: 'denied', [WRITE]: 'granted' } as const;
  jest.mocked(platform.requestPermissions).mockResolvedValue(results);
  expect(await DevicePermissions.requestMultiple([READ, WRITE])).toEqual(results);
  jest.mocked(platform.requestPermission).mockResolvedValue('never_ask_again');
  await DevicePermissions.request('android.permission.RECORD_AUDIO');
  expect([...permissions.allowedPermissions]).toEqual([CAMERA, WRITE]);
});
