import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Services } from '#/network/Services';
import { Navigation } from '#/platform/navigation';
import { SignupUserMobileTicketScreen } from './SignupUserMobileTicketScreen';

test.each([
  ['has been sent', (settle: (answer: object) => void) => settle({})],
  ['has failed', (_: unknown, fail: (reason: Error) => void) => fail(new Error('No answer'))],
])(
  'a customer who has gone back to correct his number sees no message when a new code %s',
  async (_, end) => {
    System.getInstance().mivoServerConfigs.ticket.timeout = 0;
    const show = jest.spyOn(Navigation, 'showOverlay').mockClear().mockResolvedValue('');
    let answer = () => {};
    const asked = new Promise((settle, fail) => (answer = () => end(settle, fail)));
    jest.spyOn(Services, 'generateTicketForSignupMobileUser').mockReturnValue(asked as never);
    const item = { name: 'TopUpScreen', title: 'Top-up' } as never;
    render(<SignupUserMobileTicketScreen mobileNumber="09123456789" pressedMenuItem={item} />);
    // The first code has expired, so the customer can ask for another one.
    const again = await screen.findByText(i18n.signupUserMobile.sendAgain, {}, { timeout: 4000 });
    fireEvent.press(again);
    screen.unmount();
    await act(async () => answer());
    expect(show).not.toHaveBeenCalled();
  },
);
