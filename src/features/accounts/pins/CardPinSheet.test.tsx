import { act, fireEvent, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { openSheet } from '#/kit/ui';
import { DigitalSigningUtils } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { Command } from '#/network/Command';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { showPhone } from '#/testing/showPhone';
import { CardFirstPassword } from './CardFirstPassword';

const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
const { ticket } = i18n.paymentScreen.constraints;

beforeAll(() => jest.useFakeTimers());

const cardItem = { pan: '9900010000000001', expireYear: '09', expireMonth: '10' };
const props = { cardItem, serviceType: 'CHANGE_CARD_FIRST_PIN', setCardFirstPin: jest.fn() } as const;
const { newFirstPassword, retypeNewFirstPassword } = i18n.changeFirstPin;

const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await wait();
};

const typePin = (pin: string) => {
  for (const field of [newFirstPassword, retypeNewFirstPassword]) {
    fireEvent.changeText(screen.getByLabelText(field), pin);
  }
};

/** Fills in both steps of the sheet that changes a card's PIN, and presses its button. */
async function confirmPin() {
  const sheet = await act(async () => openSheet(CardFirstPassword, props));
  await wait();
  fireEvent.changeText(screen.getByLabelText(i18n.paymentScreen.cvv2), '123');
  await press(i18n.general.continue);
  typePin('4821');
  await press(i18n.general.confirm);
  return sheet;
}

test('the sheet that changes a PIN stays open after a mistyped code from the SMS, and closes after an error about the card', async () => {
  jest.spyOn(Services, 'generateCheckedTicket').mockResolvedValue(answer({}));
  jest.spyOn(Apis.card, 'cardFirstPinPreview').mockResolvedValue(answer({ constraints: ['ticket'] }));
  const change = jest.spyOn(Apis.card, 'cardFirstPin');
  await showPhone();
  const sheet = await confirmPin();
  for (const [key, isOpen] of [
    ['invalid_ticket_error', true],
    ['invalid_card_error', false],
  ] as const) {
    const refusal = new ServiceCallError({ status: 400, data: { error: { key } } });
    change.mockReturnValue(new Command('binds', () => Promise.reject(refusal)));
    fireEvent.changeText(screen.getByLabelText(ticket), '1234');
    await press(i18n.general.done);
    expect(sheet.isOpen).toBe(isOpen);
  }
});

const wantSignature = () =>
  jest
    .spyOn(Apis.card, 'cardFirstPinPreview')
    .mockResolvedValue(answer({ constraints: ['digitalSignature'] }));

test('the sheet that changes a PIN closes when the customer has to get a certificate first', async () => {
  wantSignature();
  jest
    .spyOn(DigitalSigningUtils, 'checkDigitalSigningCertificate')
    .mockImplementation(async ({ onNotExist }) => onNotExist?.());
  await showPhone();
  expect((await confirmPin()).isOpen).toBe(false);
});

test('while a PIN is being signed, the customer can neither type another one nor press again', async () => {
  wantSignature();
  const change = jest.spyOn(Apis.card, 'cardFirstPin').mockReset();
  change.mockReturnValue(new Command('binds', async () => answer({})));
  jest
    .spyOn(DigitalSigningUtils, 'checkDigitalSigningCertificate')
    .mockImplementation(async ({ onExist }) => onExist?.());
  let sign = (_text: string) => {};
  jest.spyOn(DigitalSigningUtils, 'sign').mockReturnValue(new Promise((resolve) => (sign = resolve)));
  await showPhone();
  const sheet = await confirmPin();
  expect(screen.queryAllByLabelText(newFirstPassword)).toHaveLength(0);
  expect(screen.queryAllByText(i18n.general.confirm)).toHaveLength(0);
  await act(async () => sign('signed'));
  await wait();
  expect(change).toHaveBeenCalledTimes(1);
  expect(sheet.isOpen).toBe(false);
});
