import { act, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { Front } from '#/platform/navigation/Front';
import { OtpTourOffer } from './OtpTourOffer';
import * as turns from './takeOtpTourTurn';

const login = (isInFront: boolean) => (
  <Front isInFront={isInFront}>
    <OtpTourOffer />
  </Front>
);
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const takeTurn = jest.spyOn(turns, 'takeOtpTourTurn').mockResolvedValue(true);

beforeEach(() => jest.useFakeTimers());

test('the tour of the one-time passwords waits a moment before it covers the login, and never starts while another screen is in front', async () => {
  const { rerender } = render(login(true));
  await wait(900);
  rerender(login(false));
  await wait(5000);
  expect(takeTurn).not.toHaveBeenCalled();
  rerender(login(true));
  await wait(900);
  expect(screen.queryByLabelText(i18n.general.close)).toBeNull();
  await wait(500);
  expect(screen.getByLabelText(i18n.general.close)).toBeTruthy();
});

test('a customer who has begun to type sees the tour of the one-time passwords at a later start', async () => {
  takeTurn.mockClear();
  render(login(true));
  jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  await wait(10_000);
  expect(takeTurn).not.toHaveBeenCalled();
});
