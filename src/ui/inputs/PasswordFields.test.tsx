import { fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { FlagSecureModule } from '#/ui/base/windowGuards';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';
import { NO_PASSWORDS, PasswordFields } from './PasswordFields';

let mockIsPictured = true;
jest.mock('expo-screen-capture', () => ({
  preventScreenCaptureAsync: async () => void (mockIsPictured = false),
  allowScreenCaptureAsync: async () => void (mockIsPictured = true),
}));

test('screenshots are blocked while any password is visible', () => {
  render(<PasswordFields passwords={NO_PASSWORDS} labels={NO_PASSWORDS} onChange={jest.fn()} />);
  const press = (name: string) => fireEvent.press(screen.getAllByRole('button', { name })[0]!);
  press(i18n.general.showPassword);
  press(i18n.general.showPassword);
  // Does what each page does when it opens or closes: it allows screenshots again.
  FlagSecureModule.unSet();
  expect(mockIsPictured).toBe(false);
  press(i18n.general.hidePassword);
  expect(mockIsPictured).toBe(false);
  screen.unmount();
  expect(mockIsPictured).toBe(true);
});

test('a numeric password takes no letters, since it will later be typed on a keypad without letters', () => {
  const onChange = jest.fn();
  render(<PasswordFields isNumeric passwords={NO_PASSWORDS} labels={NO_PASSWORDS} onChange={onChange} />);
  const { CURRENT_PASSWORD, NEW_PASSWORD, REPEAT_NEW_PASSWORD } = AccessibilityLabels;
  const type = (label: string, text: string) =>
    fireEvent.changeText(screen.getByTestId(`${label}_textInput`), text);
  for (const label of [CURRENT_PASSWORD, NEW_PASSWORD, REPEAT_NEW_PASSWORD]) type(label, 'abcdef');
  expect(onChange).not.toHaveBeenCalled();
  type(NEW_PASSWORD, '135790');
  expect(onChange).toHaveBeenCalledWith({ newPassword: '135790' });
});
