import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { GiftCard } from '#/app/GiftCard';
import { i18n } from '#/i18n';
import { CustomShare } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import { Navigation } from '#/platform/navigation';
import { HostContext } from '#/platform/navigation/HostContext';
import { ChargeGiftCardScreen } from './charge/ChargeGiftCardScreen';
import { GiftCardChooseTemplateScreen } from './design/GiftCardChooseTemplateScreen';
import * as pictures from './ImagePickerModal';
import { CardDetailScreen } from './plain/CardDetailScreen';
import { GetImageAndTextScreen } from './plain/GetImageAndTextScreen';
import * as receivers from './ReceiverSheet';
import * as questions from './confirmChange';

const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const showOverlay = jest.spyOn(Navigation, 'showOverlay').mockResolvedValue('');

beforeEach(() => showOverlay.mockClear());

test.each<[string, ReactElement, () => void]>([
  ['texts for gift cards', <GiftCardChooseTemplateScreen />, () => undefined],
  [
    'limits for charging a gift card',
    <ChargeGiftCardScreen />,
    () =>
      fireEvent.changeText(screen.getByLabelText(i18n.giftCard.chargeGiftCard.cardPan), '9900018000000012'),
  ],
])('no error about the %s appears after the customer has left the screen', async (_, page, begin) => {
  let fail = () => {};
  const failing = new Promise<never>((_resolve, reject) => (fail = () => reject(new Error('No answer'))));
  jest.spyOn(Apis.giftCard, 'getCategoriesAndTexts').mockReturnValue(failing);
  jest.spyOn(Apis.card, 'getChargeCardAmountLimit').mockReturnValue(failing);
  render(page);
  begin();
  screen.unmount();
  await act(async () => fail());
  expect(showOverlay).not.toHaveBeenCalled();
});

test('the picture chosen for a gift card is used, even if the customer continues at once', async () => {
  GiftCard.getInstance().giftCardImages = ['1', '2', '3'].map((imageId) => ({ imageId, file: '' }));
  jest.spyOn(Apis.giftCard, 'getCategoriesAndTexts').mockResolvedValue(answer({}));
  jest.spyOn(pictures, 'choosePicture').mockResolvedValue('3');
  const page = createRef<GetImageAndTextScreen>();
  render(<GetImageAndTextScreen ref={page} />);
  const goOn = jest.spyOn(page.current!, 'navigateTo').mockReturnValue();
  await act(async () => fireEvent.press(screen.getByText(i18n.giftCard.listView)));
  fireEvent.press(screen.getByText(i18n.giftCard.continue));
  expect(goOn.mock.lastCall?.[0].passProps).toMatchObject({ requestNewGiftCardData: { imageId: '3' } });
});

const item = {
  pan: '9900017743009272',
  amount: { amount: 1 },
  receiverMobile: '09121234567',
  giftCardStatus: 'NOT_ACTIVATED',
};

test('the question whether to send a gift card’s new code waits until the customer is back at the card', async () => {
  jest.spyOn(Apis.giftCard, 'getGiftCardDetails').mockResolvedValue(answer({}));
  jest.spyOn(receivers, 'changeReceiver').mockResolvedValue({ phoneNumber: '09357654321', token: '322562' });
  const ask = jest.spyOn(questions, 'confirmChange').mockResolvedValue(false);
  const isBehind = jest.spyOn(Navigation, 'isBehind').mockReturnValue(true);
  const page = createRef<CardDetailScreen>();
  render(
    <HostContext value="card">
      <CardDetailScreen ref={page} item={item} />
    </HostContext>,
  );
  const number = await screen.findByText(item.receiverMobile);
  await act(async () => fireEvent.press(number));
  expect(ask).not.toHaveBeenCalled();
  isBehind.mockRestore();
  for (const _visit of [1, 2]) await act(async () => page.current?.onShow());
  expect(ask).toHaveBeenCalledTimes(1);
});

test('the text for a gift card’s new receiver has all the card’s data, even if loading that data again has failed', async () => {
  jest
    .spyOn(Apis.giftCard, 'getGiftCardDetails')
    .mockResolvedValueOnce(answer({ cvv2: '526' }))
    .mockRejectedValue(new Error('No answer'));
  jest.spyOn(receivers, 'changeReceiver').mockResolvedValue({ phoneNumber: '09357654321', token: '322562' });
  jest.spyOn(questions, 'confirmChange').mockResolvedValue(false);
  render(<CardDetailScreen item={item} />);
  const number = await screen.findByText('09121234567');
  await act(async () => fireEvent.press(number));
  expect(screen.UNSAFE_getByType(CustomShare).props.textContent?.()).toMatch(/526[^]*322562/);
});
