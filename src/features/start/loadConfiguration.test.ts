import { AppConfig, ReadyState } from '#/app/AppConfig';
import { AppConfiguration } from '#/utils/configuration/AppConfiguration';
import { AppConstants } from '#/app/AppConstants';
import { getConnection } from '#/platform/connectivity';
import { publish } from '#/utils/events/topicBus';
import { loadConfiguration, loadMissingConfiguration, Offline } from './loadConfiguration';

jest.mock('#/platform/connectivity', () => ({ getConnection: jest.fn() }));

const ask = jest.spyOn(AppConfiguration, 'initServerConfigsAndPermissions') as jest.Mock;
const silence = new Promise(() => undefined);

beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset();
  jest.mocked(getConnection).mockResolvedValue({ connected: true, type: 'wifi' });
});
afterAll(() => jest.useRealTimers());

test('if the bank doesn’t answer, the app asks three times and gives up after six seconds', async () => {
  ask.mockReturnValue(silence);
  const failed = jest.fn();
  loadConfiguration().catch(failed);
  for (const calls of [1, 2, 3]) {
    await jest.advanceTimersByTimeAsync(0);
    expect(ask).toHaveBeenCalledTimes(calls);
    expect(failed).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(2000);
  }
  expect(failed).toHaveBeenCalledTimes(1);
  expect(ask).toHaveBeenCalledTimes(3);
});

test('the bank’s first answer counts, even if it is a refusal', async () => {
  ask.mockReturnValueOnce(silence).mockResolvedValueOnce({});
  const loaded = jest.fn();
  void loadConfiguration().then(loaded);
  await jest.advanceTimersByTimeAsync(2000);
  expect(loaded).toHaveBeenCalledTimes(1);

  ask.mockRejectedValueOnce(new Error('refused'));
  await expect(loadConfiguration()).rejects.toThrow('refused');
  await jest.advanceTimersByTimeAsync(6000);
  expect(ask).toHaveBeenCalledTimes(3);
});

test('when the customer retries a failed start, the bank’s late answer to the first try is used', async () => {
  ask.mockReturnValue(silence);
  const loaded = jest.fn();
  void loadConfiguration().then(loaded);
  await jest.advanceTimersByTimeAsync(1000);
  publish([AppConstants.OBSERVER_TOPICS.LOGIN_MENUS]);
  await jest.advanceTimersByTimeAsync(6000);
  expect(loaded).toHaveBeenCalledTimes(1);
  expect(ask).toHaveBeenCalledTimes(1);

  AppConfig.getInstance().configsIsReady = ReadyState.OK;
  await loadMissingConfiguration();
  expect(ask).toHaveBeenCalledTimes(1);
});

test('without a network no request is sent', async () => {
  jest.mocked(getConnection).mockResolvedValue({ connected: false, type: 'none' });
  await expect(loadConfiguration()).rejects.toBeInstanceOf(Offline);
  expect(ask).not.toHaveBeenCalled();
});
