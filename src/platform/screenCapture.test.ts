import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { AppState, type AppStateStatus } from 'react-native';
import { protectScreen, unprotectScreen } from './screenCapture';

jest.mock('expo-screen-capture', () => ({
  preventScreenCaptureAsync: jest.fn(),
  allowScreenCaptureAsync: jest.fn(),
}));

test('if an iPhone has no window yet, screenshots are blocked once the app is in front, unless that is no longer wanted', async () => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener as (state: AppStateStatus) => void);
    return { remove: () => void listeners.delete(listener as (state: AppStateStatus) => void) };
  });
  const tell = (state: AppStateStatus) => listeners.forEach((listener) => listener(state));
  const prevent = jest.mocked(preventScreenCaptureAsync).mockRejectedValue(new Error('No window.'));

  await protectScreen();
  tell('inactive');
  expect(prevent).toHaveBeenCalledTimes(1);
  prevent.mockResolvedValue();
  tell('active');
  tell('active');
  expect(prevent).toHaveBeenCalledTimes(2);

  prevent.mockRejectedValue(new Error('No window.'));
  await protectScreen('another');
  await unprotectScreen('another');
  await unprotectScreen();
  tell('active');
  expect(prevent).toHaveBeenCalledTimes(3);
  expect(allowScreenCaptureAsync).toHaveBeenCalledTimes(1);
});
