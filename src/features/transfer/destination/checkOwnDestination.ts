import { i18n } from '#/i18n';
import { CardUtils, DepositUtils, SessionManager } from '#/kit/utils';
import type { AccountKind } from '#/utils/transfer/transferKinds';

/** Why this account of the customer can't receive the money. For accounts of others only the bank can tell. */
export function checkOwnDestination(
  type: AccountKind,
  number: string,
  currency?: string,
): string | undefined {
  if (!SessionManager.isLogin()) return undefined;
  const texts = i18n.transfer.validation;
  if (type === 'DEPOSIT') {
    const deposit = DepositUtils.getDepositObjectByDepositNumber(number);
    if (!deposit) return undefined;
    if (!deposit.canBeDestination) return texts.depositCanNotBeDestination;
    return deposit.currency === currency ? undefined : texts.destinationDepositCurrencyIsNotValid;
  }
  const card = type === 'CARD' ? CardUtils.getCardItemByPan(number) : undefined;
  if (!card?.cif) return undefined;
  // While the deposits aren't loaded, the app knows nothing about the card's deposit.
  const hasDeposits = DepositUtils.getDepositsFromCache().data.length > 0;
  if (card.type !== 'DEBIT' || (hasDeposits && !card.depositCanBeDestination)) {
    return texts.cardCanNotBeDestination;
  }
  return hasDeposits && card.balanceCurrency !== currency
    ? texts.destinationCardCurrencyIsNotValid
    : undefined;
}
