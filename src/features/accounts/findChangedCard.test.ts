import { AccountUtils, CardUtils } from '#/kit/utils';
import { findOut } from '#/network/Command';
import { Services } from '#/network/Services';
import { ConnectedApp } from '../../../demo-bank/connectApp';
import { findChangedCard } from './findChangedCard';

let app: ConnectedApp;
afterEach(() => app.close());

test('after an interrupted connection, the bank’s list tells whether the card has changed', async () => {
  app = await ConnectedApp.open();
  await app.logIn('demo');
  await AccountUtils.loadDepositsAndCardsFromServer();
  const { pan } = CardUtils.getCards('user').data[0]!;
  await Services.setCardNickname({ pan, nickname: 'Rent' });
  await app.control('fault', { path: 'card/list', kind: 'silent', delay: 50 });
  const finding = await findOut(() => findChangedCard(pan, ({ nickname }) => nickname === 'Rent'));
  expect(finding).toEqual({ is: 'done', answer: undefined });
});
