import { act, screen } from '@testing-library/react-native';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';
import { logInAs } from '#/testing/logInAs';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { showPhone, standStill } from '#/testing/showPhone';
import { closeModal } from '#/utils/events/sheetEvents';
import { openMessage } from './openMessage';

const isUp = (): boolean => screen.queryByText('Salary') !== null;

class Home extends BaseScreen {
  override render = () => null;
}
Navigation.register('Home', () => Home);

beforeEach(async () => {
  jest.useFakeTimers();
  logInAs('7');
  await showPhone();
  await act(() => Navigation.setRoot({ id: 'appRoot', child: { name: 'Home' } }));
  await standStill();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['is shown again', '7', true],
  ['isn’t shown to another customer', '8', false],
])('a message tapped after the session had expired %s after the login', async (_, cif, isSeen) => {
  const asking = jest.spyOn(sessionRecovery, 'isAskingForLogin').mockReturnValue(false);
  await act(async () => openMessage({ title: 'Salary', data: {} }, true));
  await standStill();
  expect(isUp()).toBe(true);
  // The new login, after the session has expired, closes all sheets.
  await act(async () => {
    closeModal();
    asking.mockReturnValue(true);
  });
  await standStill(5000);
  expect(isUp()).toBe(false);
  logInAs(cif);
  asking.mockReturnValue(false);
  await standStill(2000);
  expect(isUp()).toBe(isSeen);
});
