import { act, render, screen } from '@testing-library/react-native';
import { PushNotificationManager } from '#/kit/utils';
import { Navigation } from '#/platform/navigation';
import { HostContext } from '#/platform/navigation/HostContext';
import { CLOSING_TIME } from '#/ui/overlays/sheetMotion';
import * as configuration from '../../start/loadConfiguration';
import * as forms from './LoginForm';
import { LoginScreen } from './LoginScreen';

const bringMessage = jest.spyOn(PushNotificationManager, 'interactOnQuitState').mockResolvedValue(false);
jest.spyOn(PushNotificationManager, 'requestPermission').mockResolvedValue(undefined as never);

test.each([
  ['opens by itself for who has just set his password', false, 0, 1],
  ['waits for the sheet that led here', false, CLOSING_TIME, 1],
  ['stays away from who is on another page by the time the bank answers', true, 0, 0],
  ['stays away from who has opened something else by then', false, 10_000, 0],
])('the form %s', async (_, isBehind, coveredFor, opened) => {
  let answer = () => {};
  jest
    .spyOn(configuration, 'loadConfiguration')
    .mockReturnValue(new Promise((resolve) => (answer = resolve)));
  jest.spyOn(Navigation, 'isBehind').mockReturnValue(isBehind);
  const start = Date.now();
  jest.spyOn(Navigation, 'isCovered').mockImplementation(() => Date.now() - start < coveredFor);
  const open = jest.spyOn(forms, 'openLoginForm').mockClear();
  open.mockReturnValue({ isOpen: false, answer: new Promise(() => {}), dismiss: jest.fn() } as never);
  render(
    <HostContext value="login">
      <LoginScreen autoOpenLoginModal showBiometricPopup />
    </HostContext>,
  );
  expect(open).not.toHaveBeenCalled();
  // Whoever came by a message reads it, also with a bank that never answers.
  expect(bringMessage).toHaveBeenCalled();
  await act(async () => answer());
  await act(async () => new Promise((resolve) => setTimeout(resolve, CLOSING_TIME + 100)));
  expect(open).toHaveBeenCalledTimes(opened);
  screen.unmount();
});
