import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { System } from '#/app/System';
import { logInAs } from '#/network/logInAs';
import { Services } from '#/network/Services';
import { Navigation } from '#/platform/navigation';
import { CardSecondPinStateScreen } from './CardSecondPinStateScreen';

jest.mock('#/platform/credentials', () => ({}));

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
  change.mockResolvedValue({});
  showOverlay.mockResolvedValue('');
  render(<CardSecondPinStateScreen ref={page} cardItem={card} />);
});

const switchOn = () => act(async () => fireEvent(screen.getByLabelText('OTP password'), 'valueChange', true));
const isShownOn = () => page.current?.state.pins.isDynamicOn;

test('a change that the bank makes after its ticket sheet was closed is shown', async () => {
  let answer: (value: object) => void = () => undefined;
  change.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  preview.mockResolvedValue({ data: { constraints: ['ticket'] } });
  await switchOn();
  const { onSubmit, sheet } = showOverlay.mock.lastCall?.[0].passProps;
  await act(async () => {
    void onSubmit({ ticket: '12345' });
    sheet.dismiss();
  });
  await act(async () => answer({}));
  expect(isShownOn()).toBe(true);
});

test('a new static PIN for all amounts stays one', async () => {
  preview.mockResolvedValue({ data: { constraints: [] } });
  await act(async () => page.current?.enableStaticPin());
  await switchOn();
  expect(change.mock.calls[0]?.[0]).toMatchObject({
    activateLimitedStaticPin: false,
    activateStaticPin: true,
  });
});
