import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Apis } from '#/network/Apis';
import { Command } from '#/network/Command';
import * as phoneOwner from '#/utils/customer/phoneOwner';
import { ChangePassword } from './ChangePassword';

const showMistake = jest.fn();
class Screen extends ChangePassword {
  override showMistake = showMistake;
  override showSuccess = () => undefined;
}

const changePassword = jest.spyOn(Apis.account, 'changeUserPassword') as jest.Mock;
const renewFingerLogin = jest.spyOn(phoneOwner, 'renewFingerLogin').mockResolvedValue();

async function open(rules: object): Promise<void> {
  (jest.spyOn(Apis.account, 'passwordStrength') as jest.Mock).mockResolvedValue({ data: rules });
  render(<Screen />);
  await act(async () => undefined);
}

async function change(current: string, next: string, repeated = next): Promise<void> {
  const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  type('Current password', current);
  type('New password', next);
  type('Confirm password', repeated);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Change Password' })));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  changePassword.mockReturnValue(new Command('binds', async () => ({ data: {}, status: 200, headers: {} })));
});

afterEach(() => jest.useRealTimers());

test('new passwords must follow the rules that the bank sends', async () => {
  await open({ minStrengthLength: 4, minLength: 10 });
  screen.getByText('The length of the password must be at least 10 and at most 50.');
  for (const [next, repeated, notice] of [
    ['', '', 'Please fill-in the blank fields'],
    ['Old-123456', 'Old-123456', 'Current and new password must not be same'],
    ['Better-5678', 'Better-5679', 'New password and confirm password does not match'],
    ['Short-678', 'Short-678', 'Invalid Password'],
    ['Better 56789', 'Better 56789', 'Invalid Password'],
  ] as const) {
    await change('Old-123456', next, repeated);
    expect(showMistake).toHaveBeenLastCalledWith(notice, ...(next ? [i18n.login.newPassword] : []));
  }
  expect(changePassword).not.toHaveBeenCalled();
  await change('Old-123456', 'Better-۵۶۷۸');
  expect(changePassword).toHaveBeenCalledTimes(1);
});

test('a new password is also stored for the biometric login', async () => {
  await open({ minStrengthLength: 0, minLength: 8 });
  await change('Old-123456', 'Better-5678');
  expect(renewFingerLogin).toHaveBeenCalledWith('Better-5678');
  expect(screen.getByLabelText('New password').props.value).toBe('');
});

test('if the bank sends no rules, the password can’t be changed', async () => {
  await open({});
  screen.getByText('This operation is not available at the moment. please try again later');
  expect(screen.queryByLabelText('New password')).toBeNull();
});
