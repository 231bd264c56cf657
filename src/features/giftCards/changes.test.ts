import { Apis } from '#/network/Apis';
import { ConnectedApp } from '../../../demo-bank/connectApp';
import { orderNewReceiver, plainCards } from './changes';

test.each([
  ['executed', 'done'],
  ['silent', 'notYet'],
])('after a lost response (%s), the bank is asked who receives the gift card', async (kind, is) => {
  const app = await ConnectedApp.open();
  await app.logIn('demo');
  const { data } = await Apis.giftCard.getPurchasedGiftCardList({
    issueDateFrom: 0,
    issueDateTo: Date.now(),
    giftCardStatus: 'NOT_ACTIVATED',
    length: 1,
  });
  const { pan = '' } = data.purchasedGiftCards?.[0] ?? {};
  await app.control('fault', { path: 'giftCard/updateMobileAndTokenInfo', kind, delay: 50 });
  const change = { pan, mobileNumber: '09357654321', list: plainCards(), onDone: () => undefined };
  const { command, details } = orderNewReceiver(change);
  expect(await command.carryOut()).toEqual({ is: 'unknown' });
  expect(await details.trace?.find?.(0)).toMatchObject({ is });
  await app.close();
});
