import { act, fireEvent, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { openSheet } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import { Command } from '#/network/Command';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { showPhone } from '#/ui/overlays/showPhone';
import { CardFirstPassword } from './CardFirstPassword';

const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
const { ticket } = i18n.paymentScreen.constraints;

beforeAll(() => jest.useFakeTimers());

test('a mistyped code can be typed again; what the bank says of the card ends the sheets', async () => {
  jest.spyOn(Services, 'generateCheckedTicket').mockResolvedValue(answer({}));
  jest.spyOn(Apis.card, 'cardFirstPinPreview').mockResolvedValue(answer({ constraints: ['ticket'] }));
  const change = jest.spyOn(Apis.card, 'cardFirstPin');
  await showPhone();
  const cardItem = { pan: '9900010000000001', expireYear: '09', expireMonth: '10' };
  const props = { cardItem, serviceType: 'CHANGE_CARD_FIRST_PIN', setCardFirstPin: jest.fn() } as const;
  const sheet = await act(async () => openSheet(CardFirstPassword, props));
  const press = async (name: string) => {
    fireEvent.press(screen.getByText(name));
    await wait();
  };
  const { newFirstPassword, retypeNewFirstPassword } = i18n.changeFirstPin;

  await wait();
  fireEvent.changeText(screen.getByLabelText(i18n.paymentScreen.cvv2), '123');
  await press(i18n.general.continue);
  for (const field of [newFirstPassword, retypeNewFirstPassword]) {
    fireEvent.changeText(screen.getByLabelText(field), '4821');
  }
  await press(i18n.general.confirm);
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
