import { AppConstants, CardUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { OWN_SOURCE } from '#/models/depositKinds';
import type { DepositRecord } from '#/models/DepositRecord';
import { matches } from '#/utils/matches';

const { CLOSED: _, ...present } = CardUtils.cardStatus;
const PERSONAL_SOURCE = { ...OWN_SOURCE, personality: AppConstants.PERSONALITY_TYPES.ACTUAL };

/** The deposits for which the customer may order a first card. */
export function depositsWithoutCard(
  deposits: readonly DepositRecord[],
  cards: readonly CardRecord[],
): DepositRecord[] {
  const covered = new Set(
    cards.filter(({ status }) => status && status in present).map(({ depositNumber }) => depositNumber),
  );
  return deposits.filter(
    (deposit) => matches(deposit, PERSONAL_SOURCE) && !covered.has(deposit.depositNumber),
  );
}
