import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { System } from '#/app/System';
import { Command } from '#/network/Command';
import { logInAs } from '#/testing/logInAs';
import { Services } from '#/network/Services';
import { Navigation } from '#/platform/navigation';
import { CardSecondPinStateScreen } from './CardSecondPinStateScreen';
import * as secondPins from './secondPins';

const card = {
  pan: '9900010000000001',
  secondPinEpaymentStatus: 'OK',
  staticSecondPinActivated: true,
  secondPinType: { staticPinActivated: true },
};

const preview = jest.spyOn(Services, 'changeCardSecondPinStatePreview') as jest.Mock;
const change = jest.spyOn(Services, 'changeUnlimitedCardSecondPinState') as jest.Mock;
const showOverlay = jest.spyOn(Navigation, 'showOverlay') as jest.Mock;
const page = createRef<CardSecondPinStateScreen>();

beforeEach(() => {
  jest.clearAllMocks();
  logInAs('7');
  System.getInstance().mivoServerConfigs.customersPrivatePermissions = ['changeUnlimitedCardSecondPinState'];
  jest.spyOn(CardSecondPinStateScreen.prototype, 'showError').mockReturnValue();
  change.mockReturnValue(new Command('binds', async () => ({ data: {}, status: 200, headers: {} })));
  showOverlay.mockResolvedValue('');
  render(<CardSecondPinStateScreen ref={page} cardItem={card} />);
});

const switchOn = () => act(async () => fireEvent(screen.getByLabelText('OTP password'), 'valueChange', true));
const isShownOn = () => page.current?.state.pins.isDynamicOn;

test('the switch for a kind of PIN shows the new state once the bank has confirmed it, even if the first answer got lost', async () => {
  preview.mockResolvedValue({ data: { constraints: [] } });
  change.mockReturnValue(new Command('binds', () => Promise.reject(new Error('No answer'))));
  const ask = jest.spyOn(secondPins, 'askForSecondPins').mockResolvedValue({ is: 'done', answer: undefined });
  await switchOn();
  expect(ask).toHaveBeenCalledWith(card.pan, { isDynamicOn: true, isLimitedOn: false, isStaticOn: true });
  expect(isShownOn()).toBe(true);
});

test('a static PIN that was valid for all amounts stays so when the customer sets a new one', async () => {
  preview.mockResolvedValue({ data: { constraints: [] } });
  await act(async () => page.current?.enableStaticPin());
  await switchOn();
  expect(change.mock.calls[0]?.[0]).toMatchObject({
    activateLimitedStaticPin: false,
    activateStaticPin: true,
  });
});
