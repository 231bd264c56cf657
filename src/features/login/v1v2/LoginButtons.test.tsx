import { render, screen } from '@testing-library/react-native';
import { LoginButtons } from './LoginButtons';

test('the button for new customers appears at once, so that a press on "Login" does not miss', async () => {
  const buttons = { enableBiometricLoginButton: false, isOnNight: false } as const;
  const [onLoginButtonPress, onBiometricButtonPress] = [jest.fn(), jest.fn()];
  const row = { ...buttons, onLoginButtonPress, onBiometricButtonPress };
  const { rerender } = render(<LoginButtons {...row} />);
  await screen.findByText('Login');
  const bankSignUp = { name: 'DefineCustomerScreen', title: { en: 'Become a customer' } } as const;
  rerender(<LoginButtons {...row} bankSignUp={bankSignUp as never} />);
  expect(screen.getByText('Become a customer')).toBeTruthy();
});
