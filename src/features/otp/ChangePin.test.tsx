import { act, fireEvent, screen } from '@testing-library/react-native';
import { showPhone, standStill } from '#/testing/showPhone';
import { openSheet } from '#/ui/sheets/openSheet';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { ChangePin } from './ChangePin';

jest.mock('#/platform/secureStore');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('after two quick taps on the button that changes the PIN, the replaced PIN isn’t reported as wrong', async () => {
  await OtpUtils.setPassword('135790');
  await showPhone();
  await act(async () => void openSheet(ChangePin));
  await standStill();
  for (const [label, pin] of [
    ['Current password', '135790'],
    ['New password', '246802'],
    ['Repeat new password', '246802'],
  ] as const) {
    fireEvent.changeText(screen.getByLabelText(label), pin);
  }
  await act(async () => {
    fireEvent.press(screen.getByText('Confirm'));
    fireEvent.press(screen.getByText('Confirm'));
  });
  await standStill();
  expect(screen.getByRole('alert')).toHaveTextContent(/Your password has been created/);
});
