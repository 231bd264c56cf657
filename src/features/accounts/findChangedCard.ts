import { AccountUtils, CardUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Finding } from '#/security/payment/Order';

/**
 * For an order whose answer got lost: asks for the bank's list of cards, and checks whether the card has changed as
 * ordered.
 */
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
