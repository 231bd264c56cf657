import { ConnectedApp } from '../../../demo-bank/connectApp';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { showSystemAlert } from '#/platform/systemAlert';
import type { BaseScreen } from '#/ui/base/BaseScreen';
import { CrashReporter } from './CrashReporter';

const mockFiles = new Map<string, string>();
let mockCrash: string | null = null;
jest.mock('#/platform/nativeModule', () => ({
  findNativeModule: () => ({ read: async () => mockCrash, forget: async () => void (mockCrash = null) }),
}));
jest.mock('#/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));
jest.mock('#/platform/files', () => ({
  listFiles: async (folder: string) => [...mockFiles.keys()].map((path) => path.replace(`${folder}/`, '')),
  writeFile: async (path: string, { text }: { text: string }) => void mockFiles.set(path, text),
  removeFile: async (path: string) => void mockFiles.delete(path),
  fileAddress: async (path: string) => `data:,${encodeURIComponent(mockFiles.get(path) ?? '')}`,
}));

const showWarning = jest.fn();
let app: ConnectedApp;
beforeEach(async () => {
  app = await ConnectedApp.open();
  System.getInstance().screenScope = { showWarning } as unknown as BaseScreen;
  mockFiles.clear();
  jest.clearAllMocks();
});
afterEach(() => app.close());

/** The status codes with which the bank has answered error reports. */
const reports = async () =>
  (await app.control<{ url: string; status: number }[]>('log'))
    .filter(({ url }) => url.endsWith('crashlytics/error'))
    .map(({ status }) => status);

async function until(isDone: () => boolean | Promise<boolean>): Promise<void> {
  while (!(await isDone())) await new Promise((resolve) => setTimeout(resolve, 5));
}

test('the first eleven errors are reported to the bank, and the last of them asks the customer to restart the app', async () => {
  const reporter = new CrashReporter();
  reporter.jsExceptionHandler(undefined);
  reporter.jsExceptionHandler({ name: '', message: '' });
  for (let number = 1; number <= 13; number++) {
    reporter.jsExceptionHandler(new Error(`Error ${number}`));
    expect(showSystemAlert).toHaveBeenCalledTimes(number < 11 ? 0 : 1);
  }
  expect(showWarning.mock.calls).toEqual(Array(11).fill([i18n.crashReporter.message]));
  // Crashes of native code are still reported after the app has stopped reporting other errors.
  await reporter.nativeExceptionHandler('SIGSEGV');
  await until(() => mockFiles.size === 12);
  expect(await reports()).toEqual(Array(12).fill(200));
  expect(
    [...mockFiles.values()].filter((text) => /^\[FATAL_ERROR\].*\n.*\n.*\nError: Error \d+/.test(text)),
  ).toHaveLength(11);
});

test('crash files stay on the device until the bank has them', async () => {
  const reporter = new CrashReporter();
  mockFiles.set('crash/crash.1.txt', 'one').set('crash/crash.2.txt', 'two');
  await app.control('fault', { kind: 'refuse', key: 'general_error', path: 'crashlytics/error' });
  reporter.uploadFiles();
  await until(() => mockFiles.size === 1);
  expect([...mockFiles.keys()]).toEqual(['crash/crash.1.txt']);
  reporter.uploadFiles();
  await until(() => mockFiles.size === 0);
  expect(await reports()).toEqual([expect.any(Number), 200, 200]);
});

test('a crash of native code is reported at a later start, and kept until the bank has the report', async () => {
  mockCrash = 'java.lang.OutOfMemoryError';
  await app.control('fault', { kind: 'refuse', key: 'general_error', path: 'crashlytics/error' });
  new CrashReporter().uploadFiles();
  await until(async () => (await reports()).length === 1);
  expect(mockCrash).not.toBeNull();
  new CrashReporter().uploadFiles();
  await until(() => mockCrash === null);
  expect((await reports()).slice(1)).toEqual(expect.arrayContaining([200]));
});
