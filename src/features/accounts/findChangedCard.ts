import { AccountUtils, CardUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Finding } from '#/security/payment/Order';

/** For an order without an answer: the bank's own list tells whether the card is by now as it was to be. */
export async function findChangedCard(
  pan: string,
  isChanged: (card: CardRecord) => boolean,
): Promise<Finding<unknown>> {
  await AccountUtils.loadDepositsAndCardsFromServer();
  const { error } = CardUtils.getCards('user');
  if (error) throw error as Error;
  const card = CardUtils.getCardItemByPan(pan);
  return card && isChanged(card) ? { is: 'done', answer: undefined } : { is: 'notYet' };
}
