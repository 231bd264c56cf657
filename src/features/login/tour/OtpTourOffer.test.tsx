import { act, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Front } from '#/platform/navigation/Front';
import { OtpTourOffer } from './OtpTourOffer';
import * as turns from './takeOtpTourTurn';

test('the tour takes no press that is meant for the login, and waits until the customer is back from there', async () => {
  jest.useFakeTimers();
  const takeTurn = jest.spyOn(turns, 'takeOtpTourTurn').mockResolvedValue(true);
  const login = (isInFront: boolean) => (
    <Front isInFront={isInFront}>
      <OtpTourOffer />
    </Front>
  );
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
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
