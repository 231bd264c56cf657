import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';
import { NO_PASSWORDS, PasswordFields } from './PasswordFields';

test('a password for a keypad of digits takes no letters: nobody could type it again', () => {
  const onChange = jest.fn();
  render(<PasswordFields isNumeric passwords={NO_PASSWORDS} labels={NO_PASSWORDS} onChange={onChange} />);
  const { CURRENT_PASSWORD, NEW_PASSWORD, REPEAT_NEW_PASSWORD } = AccessibilityLabels;
  const type = (label: string, text: string) =>
    fireEvent.changeText(screen.getByLabelText(`${label}_textInput`), text);
  for (const label of [CURRENT_PASSWORD, NEW_PASSWORD, REPEAT_NEW_PASSWORD]) type(label, 'abcdef');
  expect(onChange).not.toHaveBeenCalled();
  type(NEW_PASSWORD, '135790');
  expect(onChange).toHaveBeenCalledWith({ newPassword: '135790' });
});
