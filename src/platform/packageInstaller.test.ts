import { openFile, removeFile } from './files';
import { findNativeModule } from './nativeModule';
import { installPackage } from './packageInstaller';

jest.mock('expo-application', () => ({ applicationId: 'ir.zarvin.mobilebank' }));
jest.mock('./http', () => ({}));
jest.mock('./nativeModule');
jest.mock('./files', () => ({
  fileAddress: async (path: string) => `file:///cache/${path}`,
  openFile: jest.fn(),
  removeFile: jest.fn(),
}));

const ours = { applicationId: 'ir.zarvin.mobilebank', certificates: ['a', 'b'] };
const broken = new Error('This is no signed package.');

beforeEach(() => jest.resetAllMocks());

test.each([
  ['of another app', { ...ours, applicationId: 'ir.other' }, ours],
  ['signed by somebody else', { ...ours, certificates: ['x'] }, ours],
  ['signed by somebody else too', { ...ours, certificates: ['a', 'b', 'x'] }, ours],
  ['that nobody signed', { ...ours, certificates: [] }, { ...ours, certificates: [] }],
  ['that can’t be read', broken, ours],
  ['on a phone that can’t check it', undefined, ours],
])('a downloaded update %s is deleted and never opened', async (_, update, installed) => {
  jest.mocked(findNativeModule).mockReturnValue(
    update
      ? ({
          readPackage: async () => (update instanceof Error ? Promise.reject(update) : update),
          readInstalledApp: async () => installed,
        } as never)
      : null,
  );
  expect(await installPackage()).toBe('untrusted');
  expect(openFile).not.toHaveBeenCalled();
  expect(removeFile).toHaveBeenCalledWith('update/QuillaBank.apk');
});

test('the bank’s own update is opened in the phone’s installer, and deleted if the phone has no installer', async () => {
  jest.mocked(findNativeModule).mockReturnValue({
    readPackage: async () => ({ ...ours, certificates: ['b', 'a'] }),
    readInstalledApp: async () => ours,
  } as never);
  expect(await installPackage()).toBe('opened');
  expect(removeFile).not.toHaveBeenCalled();
  jest.mocked(openFile).mockRejectedValue(new Error('No app opens packages.'));
  expect(await installPackage()).toBe('no installer');
  expect(removeFile).toHaveBeenCalledTimes(1);
});
