import { act, fireEvent, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Apis } from '#/network/Apis';
import { Command } from '#/network/Command';
import { logInAs } from '#/testing/logInAs';
import { showPhone, standStill } from '#/testing/showPhone';
import { closeModal } from '#/utils/events/sheetEvents';
import { plainCards } from './changes';
import { changeReceiver } from './ReceiverSheet';

afterEach(() => jest.useRealTimers());

test('a gift card’s new receiver is reported to the page beneath even if a login closes the sheet before the bank answers', async () => {
  jest.useFakeTimers();
  logInAs('7');
  await showPhone();
  let answer = (): void => undefined;
  const answered = new Promise<never>(
    (resolve) => (answer = () => resolve({ data: { token: '322562' } } as never)),
  );
  jest.spyOn(Apis.giftCard, 'generateNewToken').mockReturnValue(new Command('binds', () => answered));
  const told = jest.fn();
  await act(async () => {
    void changeReceiver({
      pan: '9900017743009272',
      isValid: () => true,
      list: plainCards(),
      title: 'New receiver',
    }).then(told);
  });
  await standStill();
  fireEvent.changeText(screen.getByLabelText(i18n.giftCard.givenMobileNumber), '09357654321');
  await act(async () => fireEvent.press(screen.getByText(i18n.giftCard.confirm)));
  await standStill();
  await act(async () => closeModal());
  await standStill();
  expect(told).not.toHaveBeenCalled();
  await act(async () => answer());
  await standStill();
  expect(told.mock.calls).toEqual([[{ phoneNumber: '09357654321', token: '322562' }]]);
});
