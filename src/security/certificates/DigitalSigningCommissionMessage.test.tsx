import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Navigation } from '#/platform/navigation';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { showPhone, standStill } from '#/testing/showPhone';
import { DigitalSigningCommissionMessage } from './DigitalSigningCommissionMessage';

class Page extends BaseScreen {
  override render = () => null;
}

test('"Start" begins to get the certificate even if the bank’s response arrives after the customer has left the pages on which he paid for it', async () => {
  jest.useFakeTimers();
  const { enrollment, message: name } = ScreensName.digitalSigning;
  await showPhone(<Page />);
  Navigation.register(enrollment, () => Page);
  Navigation.register(name, () => DigitalSigningCommissionMessage);
  const passProps = { certificate: 'NAMAD', componentId: 'message' };
  await act(async () => void Navigation.push('appRoot', { id: 'message', name, passProps }));
  await standStill();
  fireEvent.press(screen.getByText(i18n.general.start));
  await standStill();
  expect(Navigation.openScreens().map((page) => page.name)).toEqual(['Tested', enrollment]);
});
