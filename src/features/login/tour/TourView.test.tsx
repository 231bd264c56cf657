import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { pressBack } from '#/platform/navigation/backButton';
import { TourView } from './TourView';

test.each([
  ['the back button, which then works as before,', () => void pressBack()],
  ['a tap', () => fireEvent.press(screen.getByLabelText(i18n.general.close))],
])('%s ends the tour of the one-time passwords', async (_, end) => {
  jest.useFakeTimers();
  render(<TourView tourName="OTP" renderFirst onSubmit={jest.fn()} />);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByText(i18n.tours.otp.text1)).toBeTruthy();
  await act(async () => end());
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText(i18n.tours.otp.text1)).toBeNull();
  expect(pressBack()).toBe(false);
});
